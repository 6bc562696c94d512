import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import type { Strings } from '@/strings/Strings';

/** "Sat 12 Jul", in India. */
export const dayWords = (iso: string) => weekdayDay(iso, INDIA);

/** "Sat 12 Jul, 7:30 pm"; abroad it says that this is India's time. */
export const whenWords = (iso: string, strings: Pick<Strings, 'common'>) =>
  inIndia(`${dayWords(iso)}, ${indiaClock(iso)}`, strings);

/** "Sat 12" over "7:30 pm". */
export const slotChip = (iso: string) => ({
  key: iso,
  label: dayWords(iso).split(' ').slice(0, 2).join(' '),
  small: indiaClock(iso),
});
