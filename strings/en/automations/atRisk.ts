const members = (count: number) => (count === 1 ? '1 member' : `${count} members`);

export const atRisk = {
  presets: [
    { label: 'We miss you', body: 'Hi! We have not seen you for a while. How are you getting on?' },
    { label: 'What’s new', body: 'Hi! A lot has happened since you were last here. Come and have a look.' },
    { label: 'Need help?', body: 'Hi! Is anything holding you back? Write to me here, I am glad to help.' },
  ],
  editTitle: 'Your nudge',
  editLabel: 'Everyone gets this in their own chat with you',
  quietNow: (count: number) => `Quiet now · ${count}`,
  quietFor: (days: number) => `${days} days quiet`,
  nudged: (date: string) => `Nudged ${date}`,
  chosen: 'Chosen',
  message: 'Message',
  nudgeAll: (count: number) => `Nudge ${members(count)}`,
  nudgeChosen: (count: number) => `Nudge the ${count} you chose`,
  confirmTitle: (count: number) => `Send this to ${members(count)}?`,
  confirm: 'Send',
  sent: (count: number) => `Nudge sent to ${members(count)}`,
  restChosen: 'Those who did not get it are still chosen.',
  none: 'Nobody has gone quiet',
};
