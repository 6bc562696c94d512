import type { Strings } from '@/strings/Strings';

import { clockLabel } from '../kit/cardDates';

/** "Fri 5 pm", "Friday at 5 pm" or "Friday 5 pm", in the phone's own zone. */
export function pollDeadline(date: Date, strings: Strings, format: 'short' | 'at' | 'long' = 'short') {
  const { days, daysLong, at } = strings.chatLines.polls;
  const day = (format === 'short' ? days : daysLong)[date.getDay()] ?? '';
  return `${day}${format === 'at' ? at : ''} ${clockLabel(date.getTime())}`;
}
