export const saved = {
  saveA11y: 'Save',
  savedA11y: 'Saved',
  title: 'Saved',
  purpose: 'Only you see what you keep here.',
  empty: 'Nothing saved yet',
  emptyBody: 'Press the bookmark on a post or a reel, and find it here again.',
  toReels: 'Watch reels',
  open: 'Open',
  share: 'Share',
  remove: 'Remove from saved',
};
