/*
 * Words the end of a mute through `shortDateTime` when `displayClock()` is truthy, and otherwise
 * in British English with twelve hours.
 */
import { shortDateTime } from '@/core/format/shortDate';
import { displayClock } from '@/core/locale/displayClock';

const clock = { day: 'numeric', month: 'short', hour: 'numeric', minute: '2-digit', hour12: true } as const;

/** Until when somebody only reads. */
export const whenMuted = (iso: string) =>
  displayClock() ? shortDateTime(iso) : new Date(iso).toLocaleString('en-GB', clock);
