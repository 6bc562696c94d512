import { platformTime } from '@/core/clock/platformTime';
import { activeLocale } from '@/core/locale/activeLocale';
import { stringsFor } from '@/strings/stringsFor';

import { hoursMinutes } from './hoursMinutes';

const DAY_S = 86_400;

/** The time left until a moment: "2 days", or towards the end "3 hrs 5 min". */
export function countdown(to: string, now = platformTime()) {
  const seconds = (Date.parse(to) - now) / 1000;
  if (seconds < 2 * DAY_S) return hoursMinutes(Math.max(60, seconds));
  return `${Math.floor(seconds / DAY_S)} ${stringsFor(activeLocale()).uiKit.units.d}`;
}
