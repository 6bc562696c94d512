/** Everybody in a community, as its team sees them. */
export const members = {
  title: 'Members',
  search: 'Find a member',
  filters: {
    all: 'All',
    paying: 'Paying',
    fresh: 'New',
    quiet: 'Gone quiet',
    expiring: 'Access ends soon',
    muted: 'Muted',
    banned: 'Removed',
    held: 'Restricted',
  },
  everyone: 'Everyone else',
  waiting: (count: number) => (count === 1 ? '1 person wants to join' : `${count} people want to join`),
  waitingBody: 'See what they wrote',
  joined: (date: string) => `Joined ${date}`,
  pays: 'Pays',
  mutedUntil: (date: string) => `Only reads until ${date}`,
  states: { muted: 'Muted', banned: 'Banned', removed: 'Removed', held: 'Restricted' },

  // One member.
  message: 'Send a message',
  unmute: 'Let them post again',
  unban: 'Lift the ban',
  letBack: 'Let them back in',
  unbanMeta: 'They are back in their groups and in what they have paid for. Their plans go on as before.',
  removeTitle: (name: string) => `Remove ${name}?`,
  keep: 'Cancel',

  // Nobody to show.
  noMatch: 'Nobody has this name.',
  empty: 'Nobody here',
  emptyFilter: 'No member is in this list right now.',
  showAll: 'Show everyone',
  nobodyYet: (community: string) => `${community} waits for its first members`,
  emptyBody: 'Send the link to people who know you. They can join with one tap.',
  inviteLink: 'Share the link',
  bringOver: 'Bring members over',

  // Who wants to join.
  requests: 'Requests to join',
  question: 'Why do you want to join?',
  noAnswer: 'No answer',
  paid: (amount: string, date: string) => `${amount} paid on ${date}`,
  decline: 'Decline',
  approve: 'Let in',
  noRequests: 'Nobody is waiting',
  noRequestsBody: 'People who ask to join a group come here.',

  // Whose copy a film or a page is.
  trace: {
    title: 'Find who shared it',
    body: 'Lessons carry a code. Type it to see whose copy it is.',
    code: 'Code',
    codeHint: 'Such as 4F09A2C7',
    find: 'Find',
    short: 'The code has eight letters and numbers.',
    nobody: 'No member has this code',
    nobodyBody: 'Look at the picture again: 0 and D, 8 and B are easy to mix up.',
    reason: 'Reason',
    reasonHint: 'Kept in your log. They can read it, too.',
    needReason: 'Write a reason first.',
    warn: 'Warn',
    remove: 'Remove',
    ban: 'Ban',
    sure: {
      remove: (name: string) => `Remove ${name}?`,
      ban: (name: string) => `Ban ${name}?`,
    },
  },
};
