/**
 * Asks a guest to rate a workshop afterwards.
 */
export const workshopRate = {
  row: 'How was it?',
};
