import type { Batch, BatchSchedule } from '@/contract/batches';
import { byText } from '@/core/format/byText';

import { joinedWithAnd } from '../batchLabels';

const isMine = ({ myPlaceStatus }: Batch) => Boolean(myPlaceStatus) && myPlaceStatus !== 'left';

/** Those I have a place in, and the others, the soonest first. */
export const splitBatches = (batches: readonly Batch[]) => ({
  mine: batches.filter(isMine),
  open: batches.filter((batch) => !isMine(batch)).toSorted((a, b) => byText(a.startsOn, b.startsOn)),
});

/** "Mon, Wed & Fri, 7 am" */
export function danceWhen(
  schedule: BatchSchedule | undefined,
  words: { days: Readonly<Record<string, string>> },
) {
  if (!schedule) return '';
  const days = joinedWithAnd(schedule.days.map((code) => words.days[code] ?? code));
  const [hour = 0, minute = 0] = schedule.time.split(':').map(Number);
  const minutes = minute ? `:${String(minute).padStart(2, '0')}` : '';
  const clock = `${hour % 12 || 12}${minutes}\u00A0${hour < 12 ? 'am' : 'pm'}`;
  return [days, clock].filter(Boolean).join(', ');
}

const TITLE = /^(dr|prof)\.?$/i;

/** "Dr. Meera" of "Dr. Meera Nair" */
export function firstWithTitle(name: string) {
  const [first = '', second] = name.trim().split(/\s+/);
  return TITLE.test(first) && second ? `${first} ${second}` : first;
}
