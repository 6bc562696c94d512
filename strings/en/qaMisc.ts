export const qaMisc = {
  notAPicture: 'That file is not a picture. Pick a photo (JPG, PNG or WebP).',
  events: {
    ratingSummary: (average: number, count: number) =>
      `Rated ${average.toFixed(1)} of 5 by ${count} ${count === 1 ? 'person' : 'people'}.`,
    ratedBy: (stars: number, text: string | null | undefined) =>
      text ? `Rated ${stars} of 5: ${text}` : `Rated ${stars} of 5`,
  },
  horoscope: { post: 'Post the horoscope' },
  me: { language: 'Language' },
  purchases: {
    meanings: {
      toPay: 'Not paid yet. We hold it for you until tonight.',
      packing: 'Paid. The creator is getting it ready.',
      onWay: 'With the courier. Open the order for tracking.',
      delivered: 'It has reached you. Returns stay open for 7 days.',
      paid: 'Paid. Nothing to ship.',
      refunded: 'Your money went back the way you paid.',
      cancelled: 'The order was stopped. You were not charged.',
      failed: 'The payment did not go through. You were not charged.',
    },
  },
  wholeNumber: 'Use a whole number.',
  help: {
    close: 'Close request',
    closeTitle: 'Close this request?',
    closeBody: 'You can write to us again any time.',
    closeYes: 'Close it',
  },
};
