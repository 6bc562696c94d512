export const eventsMore = {
  kitClosedRow: (reason: string, date: string | null | undefined) =>
    reason === 'ship_by'
      ? `Kits were sent${date ? ` by ${date}` : ''}, so new tickets are for the class only.`
      : 'The kits ran out, so new tickets are for the class only.',
};
