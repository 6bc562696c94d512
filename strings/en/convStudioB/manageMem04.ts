export const manageMem04 = {
  titleGoingQuiet: 'Gone quiet',
  subMembers0: 'Members · {0}',
  purposeMembersWhoHave: 'Members who have not been here for {0} days. Tap those you want to nudge.',
  hSendANudge: 'Send a nudge',
  mAfter0Quiet: 'For those quiet for {0} days',
  mHi0This: 'Hi {0}, we have not seen you for a while. How are you getting on?',
  actionEditMessage: 'Edit message',
};
