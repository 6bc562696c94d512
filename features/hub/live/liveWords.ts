import type { LiveSession } from '@/contract/live';
import { weekdayDay } from '@/core/format/dates/dayWords';
import { timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';

/** "Sat 14 Dec", by the phone's own calendar. */
export const weekdayAndDate = (iso: string) => weekdayDay(iso);

/** "Sat 14 Dec, 7 pm" */
export const liveWhen = (iso: string, separator = ', ') =>
  weekdayAndDate(iso) + separator + timeOf(iso).replace(':00', '');

export function useStartsIn() {
  const { liveNow, startsIn, notYet } = useStrings().community.live;
  return ({ status, scheduledAt }: Pick<LiveSession, 'status' | 'scheduledAt'>, now: number) => {
    if (status === 'live' || !scheduledAt) return liveNow;
    const left = Date.parse(scheduledAt) - now;
    // A host may be two hours late: "In 1 min" would be untrue all the while.
    if (left <= 0) return notYet;
    const minutes = Math.max(1, Math.round(left / 60_000));
    if (minutes < 60) return startsIn(minutes, 'min');
    return minutes < 1440
      ? startsIn(Math.floor(minutes / 60), 'hour')
      : startsIn(Math.floor(minutes / 1440), 'day');
  };
}
