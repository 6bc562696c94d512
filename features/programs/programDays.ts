import { addDays, daysBetween, indiaDate } from '@/contract/agreed/indiaDates';
import type { Program, ProgramItem, ProgramRun } from '@/contract/programs';
import { toPaise } from '@/core/format/money';

/** The date in India, so many days from today. */
export const istDate = (days: number) => addDays(indiaDate(), days);

/** The number of a day in a run: 1 for its first, 0 or less before. */
export const elapsedDay = (startedOn: string, today = indiaDate()) => daysBetween(startedOn, today) + 1;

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

/** "3 × 12", "× 5" or "45 s": what an item's own numbers say. Sets alone are counted where it is done. */
export function numbersOf({ sets, reps, seconds }: Pick<ProgramItem, 'sets' | 'reps' | 'seconds'>) {
  if (reps && sets) return `${sets} × ${reps}`;
  if (reps) return seconds ? `${reps} × ${seconds} s` : `× ${reps}`;
  return seconds ? `${seconds} s` : '';
}

/** "Brisk walk, run and walk, stretch" */
export const titlesOf = (items: readonly Pick<ProgramItem, 'title'>[]) =>
  items.map(({ title }, at) => (at === 0 ? title : title.toLowerCase())).join(', ');

/** Null for a text that is no amount. */
export const rupeesToPaise = toPaise;
