export const moderation = {
  action: {
    hold: 'Held',
    remove: 'Removed',
    block: 'Blocked',
    mute: 'Muted',
    unmute: 'Unmuted',
    warn: 'Warned',
    ban: 'Banned',
    allow: 'Approved',
  },
  appeal: 'Ask for another look',

  // Asking for it.
  appealTitle: 'Why should we look again?',
  appealPlaceholder: 'Say what we should know',
  appealMax: 1000,
  appealCount: (length: number, most: number) => `${length} of ${most}`,
  appealWait: 'The team has two days. After that zelmora decides.',
  appealOnce: 'You can ask once.',
  appealSend: 'Send',
  appealStatus: {
    upheld: 'It stays as it is',
    reversed: 'Taken back',
    platform: 'zelmora decides now',
  },
  because: (reason: string) => `Because: ${reason}`,
  what: (action: string, subject: string, date: string) => `${action} ${subject} · ${date}`,
  subjects: { message: 'a post', member: 'you' },

  // The creator's own page.
  page: {
    purpose: 'What was decided about you. You can ask for another look at each once.',
    happened: (action: string, date: string) => `${action} on ${date}`,
    appealed: (date: string) => `You asked on ${date}`,
    decisionBy: (date: string) => `Decision by ${date}`,
    replyHere: 'You can read the answer here.',
    inReview: 'In review',
    sent: 'We look at it again',
    none: 'Nothing was decided about you',
    noneBody: 'When one of your posts is held or removed, you can ask for another look here.',
  },
};
