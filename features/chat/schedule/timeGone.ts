import { platformTime } from '@/core/clock/platformTime';

const LEAD_MS = 60_000;

/** A post cannot be planned for the next minute or the past. */
export const timeGone = (when: string | number | Date, now = platformTime()) =>
  !(new Date(when).getTime() > now + LEAD_MS);
