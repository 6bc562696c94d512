/** Designs of a community's members. */
export const convMembers = {
  manageMem01: {
    titleMembers: 'Members',
    labelSearch: 'Find a member',
    statPaying: 'Paying',
    statNew0: 'New in {0} days',
    statGoingQuiet: 'Going quiet',
    mTheyAnsweredThe: 'They answered your question',
    actionReview: 'Review',
    actionInviteLink: 'Invite link',
    actionAddByPhone: 'Add by phone',
    chipAll: 'All',
    chipPaying: 'Paying',
    chipExpiring: 'Ending',
    chipMuted: 'Muted',
    chipRemoved: 'Removed',
  },
};
