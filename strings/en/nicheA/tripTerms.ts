/**
 * Refund lines for a trip, with a wording for zero days.
 */
export const tripTerms = {
  ifYouCancel: 'If you cancel',
  // Zero or fewer days means refundable right up to the start; 1 gives "until 1 day before".
  rowMeta: (days: number) =>
    days > 0
      ? `Full refund until ${days === 1 ? '1 day' : `${days} days`} before`
      : 'Full refund until it starts',
  rowMetaNone: 'No refunds',
};
