const isEmpty = (value: unknown) =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && value.length === 0);

function saysSame(stored: unknown, sent: unknown): boolean {
  if (isEmpty(sent)) return isEmpty(stored);
  if (typeof sent === 'string') return typeof stored === 'string' && stored.trim() === sent.trim();
  if (typeof sent !== 'object') return stored === sent;
  if (typeof stored !== 'object' || !stored) return false;
  if (Array.isArray(sent))
    return (
      Array.isArray(stored) &&
      stored.length === sent.length &&
      sent.every((one) => stored.some((other) => saysSame(other, one)))
    );
  return says(stored, sent!);
}

/**
 * Whether a record of the platform is what was sent, as far as it speaks of it. The platform adds fields, trims texts,
 * may leave out what is empty, and has an order of its own.
 */
export const says = (record: object, sent: object): boolean =>
  Object.entries(sent).every(([key, value]) => !(key in record) || saysSame(record[key as never], value));
