/**
 * Wording for small weekly groups. Its days map turns two-letter codes such as MO into short
 * names; being typed by plain string, it compiles with an unknown code, which yields undefined.
 */
export const danceBatches = {
  purpose: 'Learn in a small group, on the same days each week.',
  yours: 'Yours',
  open: (count: number) => (count === 1 ? '1 open batch' : `${count} open batches`),
  youreIn: 'You’re in',
  seatsWord: 'Seats are few.',
  seatsMeaning: ' The bar shows how many are taken.',
  days: { MO: 'Mon', TU: 'Tue', WE: 'Wed', TH: 'Thu', FR: 'Fri', SA: 'Sat', SU: 'Sun' } as Record<
    string,
    string
  >,
};
