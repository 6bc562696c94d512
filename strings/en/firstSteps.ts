export const firstSteps = {
  left: (steps: number) => (steps === 1 ? '1 step left' : `${steps} steps left`),
  /** About so many minutes for all that is left. */
  about: (minutes: number) => (minutes === 1 ? 'About 1 minute' : `About ${minutes} minutes`),
  allDone: 'All set',
  allDoneBody: 'Your community is ready for its members.',
  minutes: (minutes: number) => `${minutes} min`,
  done: 'Done',
  steps: {
    community: { title: 'Create your community', line: 'It has a name and an address' },
    group: { title: 'Open a group', line: 'A place where members talk' },
    rules: { title: 'Write your rules', line: 'So everyone knows what is welcome' },
    payments: { title: 'Say where your money goes', line: 'Your bank account or UPI ID' },
    share: { title: 'Share your community', line: 'An invite link for your followers' },
    import: { title: 'Bring members over', line: 'From another app, or from a list' },
    verify: { title: 'Get verified', line: 'Before you can sell and be paid' },
    plan: { title: 'Choose your plan', line: 'Compare the fees of Free and Pro' },
  },
};
