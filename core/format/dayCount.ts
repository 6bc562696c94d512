import { platformTime } from '@/core/clock/platformTime';

import type { Moment } from './shortDate';

const midnight = (time: Moment) => new Date(time).setHours(0, 0, 0, 0);

/** Calendar days on this phone from now on: 0 is today, 1 tomorrow, below 0 the past. A day may have 23 or 25 hours. */
export const dayCount = (at: Moment, now: Moment = platformTime()) =>
  Math.round((midnight(at) - midnight(now)) / 86_400_000);
