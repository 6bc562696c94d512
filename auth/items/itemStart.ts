import type { PublicItem } from '@/contract/join';
import { weekdayIst } from '@/core/format/dayLabels';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { shortDateTime } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

/** When a shared thing begins: an event by the clock of its place, all else by the phone's. */
export function itemStart({ slug, startsAt }: Pick<PublicItem, 'slug' | 'startsAt'>, strings: Strings) {
  if (!startsAt) return null;
  return slug === 'event'
    ? `${weekdayIst(startsAt)}, ${shortDateTimeInIndia(startsAt, strings)}`
    : shortDateTime(startsAt);
}
