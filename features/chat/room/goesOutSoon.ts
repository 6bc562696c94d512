import { platformTime } from '@/core/clock/platformTime';
import { weekday } from '@/core/format/dates/dayWords';

import { clockWords, goesOutWords } from '../schedule/goesOutWords';

const SIX_DAYS = 518_400_000;

/** When a post goes out: its weekday in the coming days, its date after that. */
export function goesOutSoon(iso: string | null, locale: string, now = platformTime()) {
  if (!iso) return '';
  const date = new Date(iso);
  if (date.getTime() - now >= SIX_DAYS) return goesOutWords(date, locale);
  return `${weekday(date, { locale })} ${clockWords(date)}`;
}
