import { asInIndia, indiaWallClock } from '@/contract/agreed/indiaDates';
import { OLDEST_CHILD } from '@/contract/agreed/oldestChild';
import type { Batch, BatchSchedule, BatchSession, Weekday } from '@/contract/batches';
import { inIndia } from '@/core/format/inIndia';
import { INDIA, weekday } from '@/core/format/dates/dayWords';
import { type Moment, timeOf } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

import { classClock, classTime, joinedWithAnd, WEEKDAYS } from './batchLabels';

// Days and clocks are India's here, and in the language on screen.

const A_MONDAY = Date.UTC(2026, 0, 5);

const msOf = (moment: Moment) => new Date(moment).getTime();

/** A batch without a schedule has no days and an empty time. */
export const sched = ({ schedule }: Pick<Batch, 'schedule'>): BatchSchedule =>
  schedule ?? { days: [], time: '' };

const namesOf = (days: readonly Weekday[]) =>
  WEEKDAYS.flatMap((code, at) => (days.includes(code) ? weekday(A_MONDAY + at * 86_400_000, INDIA) : []));

/** "Mon, Wed, Fri" */
export const daysShort = (days: readonly Weekday[]) => namesOf(days).join(', ');

/** "Mon, Wed & Fri" */
export const daysAnd = (days: readonly Weekday[]) => joinedWithAnd(namesOf(days));

/** "19:30"; empty for what is no time. */
const istClock = (moment: Moment) =>
  Number.isNaN(msOf(moment)) ? '' : indiaWallClock(msOf(moment)).slice(11, 16);

/** "19:30" is "7:30 pm", "19:00" is "7 pm". */
export const clockShort = (clock: string) =>
  clock ? timeOf(`2026-01-01T${clock}:00`).replace(':00', '') : '';

/** "7 pm" of a moment; abroad it says that this is India's time. */
export const clockInIndia = (moment: Moment, strings: Pick<Strings, 'common'>) =>
  inIndia(clockShort(istClock(moment)), strings);

/** "Mon 9 Mar, 7:30 PM" of this phone, but at a place that of the place: whoever brings a child there may be told by somebody abroad. */
export const sessionTime = (
  { startsAt, location }: Pick<BatchSession, 'startsAt' | 'location'>,
  strings: Pick<Strings, 'common'>,
  lang: string,
) => (location ? inIndia(classTime(asInIndia(startsAt), lang), strings) : classTime(startsAt, lang));

/** "7:20 PM", from when people can come in: on the same clock as the class. */
export const doorsTime = (
  { joinOpensAt, location }: Pick<BatchSession, 'joinOpensAt' | 'location'>,
  strings: Pick<Strings, 'common'>,
  lang: string,
) => (location ? inIndia(classClock(asInIndia(joinOpensAt), lang), strings) : classClock(joinOpensAt, lang));

/** "7:30–8:30 pm", "11 am–12 pm", "शाम 6–7" */
export function clockRange(start: Moment, end: Moment) {
  const [from, to] = [clockShort(istClock(start)), clockShort(istClock(end))];
  const half = / [ap]m$/.exec(to)?.[0];
  const partOfDay = /^\D+(?=\d)/.exec(from)?.[0];
  return [half ? from.replace(half, '') : from, partOfDay ? to.replace(partOfDay, '') : to]
    .filter(Boolean)
    .join('–');
}

/** The ages up to which each band goes; these are also the answers to a parent's question about the child's age. */
const AGE_BANDS = [
  [0, 'Under 1'],
  [3, '1-3'],
  [6, '4-6'],
  [12, '7-12'],
  [OLDEST_CHILD, '13+'],
] as const;

export const ageBands = AGE_BANDS.map(([, band]) => band);

/** "4-6"; null for an age that no class for children takes. */
export const ageBandOf = (age: number) =>
  age < 0 ? null : (AGE_BANDS.find(([to]) => age <= to)?.[1] ?? null);
