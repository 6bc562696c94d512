import { useRouter } from 'expo-router';

import { dayGap } from '@/contract/agreed/indiaDates';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { weekdayIst } from '@/core/format/dayLabels';
import { useStrings } from '@/core/locale/useStrings';
import { useBatchProblems, useBatchTasks } from '@/features/batches/batchReads';
import { clockInIndia } from '@/features/batches/dateWords';
import { dueTask } from '@/features/batches/nextTasks';
import { weekOfCohort, weekTally } from '@/features/batches/weeks';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { useBatchWidget } from '../widgets/useBatchWidget';
import { TodayCard } from './TodayCard';

/** The week of the member's cohort, its next class and what to do before it. */
export function CohortToday({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const { nicheB, batches } = strings;
  const router = useRouter();
  const now = useNow();
  const data = useBatchWidget(communityId);
  const joined = data?.joined ?? false;
  const tasks = useBatchTasks(communityId, data?.batch.id ?? '', joined, data?.batch.groupId).data;
  const problems = useBatchProblems(communityId, data?.batch.id ?? '', joined).data?.problems;
  if (!data) return null;

  const { batch, nextSession } = data;
  const { week, of } = weekOfCohort(batch, now);
  const weeks = of && week > 0 ? { of, week } : undefined;
  const task = joined ? dueTask(tasks, false, now) : null;
  const problemWeek = Math.max(1, week);
  const { total, solved } = weekTally(joined ? problems : null, problemWeek);
  const start = nextSession?.startsAt;
  // From a week on, a weekday alone would pass for the one of this week.
  const day = start && (dayGap(start, now) < 7 ? weekdayIst(start) : dayMonth(start, INDIA));
  const when = start && `${day}, ${clockInIndia(start, strings)}`;
  const opens = (path: string) => () => router.push(toHref(`/community/${communityId}/${path}`));
  return (
    <TodayCard
      icon="flag"
      kick={weeks ? nicheB.today.cohortKick(batch.name, week, weeks.of) : batch.name}
      title={nextSession?.topic || task?.title || batch.name}
      meta={
        batch.mustPay
          ? strings.yourDay.toPay
          : when && (total > 0 ? nicheB.problems.beforeClass(when, total) : nicheB.today.liveClass(when))
      }
      weeks={weeks}
      actions={[
        {
          title: joined ? nicheB.today.openWeek : batches.cohort.joinCohort,
          onPress: opens(`batches/${batch.id}`),
        },
        total > 0
          ? {
              title: nicheB.problems.mini(solved, total),
              onPress: opens(`batches/${batch.id}/problems?week=${problemWeek}`),
            }
          : task && { title: batches.cohort.submit[task.kind], onPress: opens(`tasks/${task.id}`) },
      ]}
    />
  );
}
