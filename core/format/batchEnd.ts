import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { Batch } from '@/contract/batches';
import { platformTime } from '@/core/clock/platformTime';

type Span = Pick<Batch, 'startsOn' | 'endsOn' | 'weeks'>;

/** Null for a batch that goes on until its teacher plans no more classes. */
export const lastDayOf = ({ startsOn, endsOn, weeks }: Span) =>
  endsOn ?? (weeks ? addDays(startsOn, weeks * 7 - 1) : null);

/** Its time is over, and no class is left. What is held on one day only is over with its class. */
export function hasEnded(batch: Span & Pick<Batch, 'nextSession'>, now = platformTime()) {
  const last = lastDayOf(batch);
  const isOneDay = batch.startsOn === batch.endsOn;
  // One that runs over is still on for those who are in, and nobody joins for it any more.
  const isAhead = batch.nextSession && !(Date.parse(batch.nextSession.endsAt) <= now);
  return !isAhead && (isOneDay || (last !== null && last < indiaDate(now)));
}
