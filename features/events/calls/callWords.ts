import { clockFull } from '@/core/format/clockFull';
import { istDayKey } from '@/core/format/dayKeys';
import { dayLong } from '@/core/format/dayLabels';
import { displayClock } from '@/core/locale/displayClock';

const INDIA_MS = 19_800_000;

/** "Sat 12 Jul", in India. */
export const dayWords = (iso: string) => dayLong(istDayKey(iso)).replace(',', '');

/** "7:30 pm" in India, or as the language on screen says it. */
export function clockWords(iso: string) {
  const english = clockFull(iso);
  const hour = new Date(Date.parse(iso) + INDIA_MS).getUTCHours();
  return displayClock()?.clock(english.replace(/ [ap]m$/, ''), hour) ?? english;
}

/** "Sat 12 Jul, 7:30 pm" */
export const whenWords = (iso: string) => `${dayWords(iso)}, ${clockWords(iso)}`;

/** "Sat 12" over "7:30 pm". */
export const slotChip = (iso: string) => ({
  key: iso,
  label: dayWords(iso).split(' ').slice(0, 2).join(' '),
  small: clockWords(iso),
});

/** "+91 98100 00002"; numbers of other forms stay as they are. */
export const spacedPhone = (phone: string) => phone.replace(/^\+91(\d{5})(\d{5})$/, '+91 $1 $2');
