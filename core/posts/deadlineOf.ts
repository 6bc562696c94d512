import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';

/** Of the three counts only the one that `unit` names is not 0. */
export interface AlertDeadline {
  tone: 'meta' | 'closed' | 'gold' | 'red';
  unit: 'none' | 'closed' | 'days' | 'hours' | 'minutes';
  days: number;
  hours: number;
  minutes: number;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const zero = { days: 0, hours: 0, minutes: 0 };

export function deadlineOf(
  expiresAt: string | null | undefined,
  now: number = platformTime(),
): AlertDeadline {
  if (!expiresAt) return { ...zero, tone: 'meta', unit: 'none' };
  const left = Date.parse(expiresAt) - now;
  if (!(left > 0)) return { ...zero, tone: 'closed', unit: 'closed' };
  if (left >= DAY)
    return { ...zero, tone: left < 3 * DAY ? 'gold' : 'meta', unit: 'days', days: Math.floor(left / DAY) };
  if (left >= HOUR) return { ...zero, tone: 'red', unit: 'hours', hours: Math.floor(left / HOUR) };
  return { ...zero, tone: 'red', unit: 'minutes', minutes: Math.ceil(left / MINUTE) };
}

/** "3 days", "5 hours"; empty without a deadline and after it. */
export function useLeftText() {
  const { left } = useStrings().alertPosts;
  return ({ unit, ...counts }: AlertDeadline) =>
    unit === 'none' || unit === 'closed' ? '' : left[unit](counts[unit]);
}
