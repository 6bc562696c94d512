import type { Moment } from './shortDate';

/** "6:00 pm", in India. */
export function clockFull(moment: Moment) {
  const india = new Date(new Date(moment).getTime() + 19_800_000);
  const hour = india.getUTCHours();
  if (Number.isNaN(hour)) return '';
  return `${hour % 12 || 12}:${String(india.getUTCMinutes()).padStart(2, '0')} ${hour < 12 ? 'am' : 'pm'}`;
}
