const FIELD = /^(\d{4})-(\d{2})-(\d{2})[ T](\d{2}):(\d{2})$/;

/** The time that a date-and-time field names on this device ("2026-03-01 18:30"), ready to be sent; null for anything else. */
export function parseLocalDateTime(text: string | null | undefined): string | null {
  const parts = FIELD.exec(text?.trim() ?? '')
    ?.slice(1)
    .map(Number);
  if (!parts) return null;
  const [year, month, day, hours, minutes] = parts as [number, number, number, number, number];
  const date = new Date(year, month - 1, day, hours, minutes);
  // A day that the month does not have would roll over into the next one.
  const isReal = date.getMonth() === month - 1 && date.getDate() === day && hours < 24 && minutes < 60;
  return isReal ? date.toISOString() : null;
}
