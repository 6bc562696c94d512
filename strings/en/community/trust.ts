export const trust = {
  heldPill: (name: string) => `${name} checks it first`,
  mutedUntil: (time: string) => `You can post again ${time}`,
  mutedCan: 'You can still read everything.',
  why: 'Why:',
  myRecordHere: 'My record here',
  noAddress: 'Where should it go?',
  noAddressBody: 'Add an address once, and it is ready for your next order.',
  addAddress: 'Add an address',
};
