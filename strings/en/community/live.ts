export const live = {
  liveNow: 'Live now',
  startsIn: (count: number, unit: 'min' | 'hour' | 'day') =>
    `Starts in ${count} ${unit}${count === 1 || unit === 'min' ? '' : 's'}`,
  notYet: 'Not started yet',
  whenFreeShort: (when: string) => `${when} · Free`,
  reminderOn: 'Reminder on',
  notifyMini: 'Notify me',
  openMini: 'Open',
  sub: (community: string) => (community ? `Live in ${community}` : 'Live'),
  note: 'The session plays right here once it starts. Keep this page, or come back to it.',
  notHeld: 'It did not take place at this time.',
  notHere: 'It is not held here any more',
  seeItsPage: 'The page of its event or class says more.',
};
