export const canSell = {
  blocked: 'You can sell once you are verified. Until then, paid things are kept as drafts.',
  noteTitle: 'Verify first to sell',
  noteText: 'Members can order once we know who you are. It takes about 5 minutes.',
  creatorFirst: 'It can go on sale once the creator is verified.',
  beingChecked: 'Your papers are being checked. It can go on sale after that.',
  verifyNow: 'Verify now',
};
