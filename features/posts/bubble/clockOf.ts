/** "1:07 pm" in the phone's own zone. */
export function clockOf(iso: string) {
  const date = new Date(iso);
  const hour = date.getHours();
  return `${hour % 12 || 12}:${String(date.getMinutes()).padStart(2, '0')} ${hour < 12 ? 'am' : 'pm'}`;
}
