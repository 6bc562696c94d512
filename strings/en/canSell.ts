export const canSell = {
  blocked: 'You can sell once you are verified. Until then, paid things are kept as drafts.',
  verifyNow: 'Verify now',
};
