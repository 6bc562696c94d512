export const retreat = {
  retreats: {
    title: 'Retreats',
  },
  dressedEvents: {
    seatsLeftOf: (left: number, seats: number) => `${left} of ${seats} seats left`,
  },
  retreatPage: {
    when: (from: string, to: string) => `${from} to ${to}`,
    inFull: 'Paid at once',
    deposit: 'In all, a deposit first',
    room: 'Room',
    cancellation: 'Cancellation',
    allBack: (days: number) => `All back until ${days} ${days === 1 ? 'day' : 'days'} before`,
    noneUnder: (days: number) => `In the last ${days === 1 ? 'day' : `${days} days`} the host decides.`,
  },
  tripTerms: {
    ifYouCancel: 'If you cancel',
    rowMeta: (days: number) =>
      days > 0
        ? `Full refund until ${days === 1 ? '1 day' : `${days} days`} before`
        : 'Full refund until it starts',
    rowMetaNone: 'No refunds',
  },
};
