import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';

import { dayTime } from '../consultTimes';

/** When a report is promised. A change that is late pays nothing back: only these words tell its buyer. */
export function useReadyBy() {
  const words = useStrings().nicheA.consult;
  const now = useNow();
  return (dueAt: string) =>
    (Date.parse(dueAt) <= now ? words.duePassedMeta : words.report.readyBy)(dayTime(dueAt));
}
