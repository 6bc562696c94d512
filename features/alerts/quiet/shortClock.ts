/** "22:00" is "10 pm", "07:05" is "7:05 am". */
export function shortClock(clock: string) {
  const [hour = 0, minute = 0] = clock.split(':').map(Number);
  const past = minute ? `:${String(minute).padStart(2, '0')}` : '';
  return `${hour % 12 || 12}${past} ${hour < 12 ? 'am' : 'pm'}`;
}
