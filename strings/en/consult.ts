/**
 * Fills the consult and written-review tiles for creators and members, and asks before a phone
 * number is shared. A creator's tile shows its count only above 0; otherwise it says that nothing
 * is waiting.
 */
export const consult = {
  tileOnline: 'Online now',
  tileOffline: 'Offline right now',
  tileCreator: (waiting: number) => (waiting > 0 ? `${waiting} waiting` : 'Nobody is waiting'),
  tileSetUp: 'Set up consults',
  reviews: {
    tileCreator: (due: number) => (due > 0 ? `${due} to write` : 'Nothing to write'),
    tileSetUp: 'Offer written reviews',
    tileMember: 'Get a written review of your work',
  },
  phoneTitle: 'Share your number?',
  phoneBody: 'The creator needs it to phone you. Nobody else sees it.',
  phoneShare: 'Share',
  phoneShared: (phone: string) => `Your number ${phone} is shared with the creator.`,
  phoneStop: 'Stop sharing',
  done: 'Done',
};
