let indian: Intl.NumberFormat | undefined;

/** A count as India writes it: 12,345 and 1,00,000. English and Hindi group alike. */
export const grouped = (count: number) => (indian ??= new Intl.NumberFormat('en-IN')).format(count);
