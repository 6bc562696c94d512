export const trust = {
  heldPill: (name: string) => `${name} checks it first`,
  mutedUntil: (time: string) => `You can post again ${time}`,
  mutedCan: 'You can still read everything.',
  why: 'Why:',
  myRecordHere: 'My record here',
};
