import { addDays, daysBetween, indiaDate } from '@/contract/agreed/indiaDates';
import type { Program, ProgramItem, ProgramRun } from '@/contract/programs';
import { platformTime } from '@/core/clock/platformTime';
import { toPaise } from '@/core/format/money';

/** The date in India, so many days from today. */
export const istDate = (days: number) => addDays(indiaDate(platformTime()), days);

/** The number of a day in a run: 1 for its first, 0 or less before. */
export const elapsedDay = (startedOn: string, today = indiaDate(platformTime())) =>
  daysBetween(startedOn, today) + 1;

/** The day of a run that it stands at, or its last one. */
export const todayOf = ({ currentDay }: Pick<ProgramRun, 'currentDay'>, { days }: Pick<Program, 'days'>) =>
  Math.min(Math.max(1, currentDay), days);

/** Between two sets: what the coach wrote ("rest 90 s", "2 min rest"), else a minute. */
export function restSeconds({ sets = 1, detail, note }: Pick<ProgramItem, 'sets' | 'detail' | 'note'>) {
  if (sets < 2) return 0;
  const words = `${detail ?? ''} · ${note ?? ''}`.toLowerCase();
  const [, count, unit] =
    /\brest:? (\d+) ?([sm])/.exec(words) ?? /(\d+) ?([sm])[a-z]* rest\b/.exec(words) ?? [];
  return count ? Number(count) * (unit === 'm' ? 60 : 1) : 60;
}

type Numbers = Pick<ProgramItem, 'sets' | 'reps' | 'seconds'>;

/** "3 × 12", "× 5" or "3 × 10 × 5 s": what an item's own numbers say. Sets alone are counted where it is done. */
export function numbersOf({ sets, reps, seconds }: Numbers) {
  if (!reps && !seconds) return '';
  if (!sets && !seconds) return `× ${reps}`;
  return [sets, reps, seconds && `${seconds} s`].filter(Boolean).join(' × ');
}

/** How much its coach typed, if anything: what was made of the numbers isn't. Older days may hold a part of them. */
export function typedDetail(item: Numbers & { detail?: string | null }) {
  const { detail, sets, reps, seconds } = item;
  const made = [numbersOf(item), numbersOf({ seconds }), numbersOf({ sets, reps })];
  return detail && !made.includes(detail) ? detail : '';
}

/** How much of it to do: its numbers, and what its coach typed besides. */
export function amountOf(item: Numbers & Pick<ProgramItem, 'detail'>) {
  const { sets, reps, seconds = 0 } = item;
  const typed = typedDetail(item);
  const told = typed.match(/\d+/g)?.map(Number) ?? [];
  const tells = (count = 0) => !count || told.includes(count);
  // "5 min" are 300 seconds.
  const tellsAll = tells(sets) && tells(reps) && (tells(seconds) || tells(seconds / 60));
  return [!(typed && tellsAll) && numbersOf(item), typed].filter(Boolean).join(' · ');
}

/** "Brisk walk, run and walk, stretch" */
export const titlesOf = (items: readonly Pick<ProgramItem, 'title'>[]) =>
  items.map(({ title }, at) => (at === 0 ? title : title.toLowerCase())).join(', ');

/** Null for a text that is no amount. */
export const rupeesToPaise = toPaise;
