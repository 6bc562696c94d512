/** What a chat says of posts that wait, and to people who may not write for a while. */
export const silence = {
  heldPill: (name: string) => `${name} checks it first`,
  mutedUntil: (time: string) => `You can post again ${time}`,
  mutedCan: 'You can still read everything.',
  why: 'Why:',
  myRecordHere: 'My record here',
};
