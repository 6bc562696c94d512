import type { BatchDetail } from '@/contract/batches';
import type { Task } from '@/contract/tasks';
import { useDay } from '@/core/clock/useTimely';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { LCard } from '@/kit/learn/LCard';
import { LStepList } from '@/kit/learn/LStepList';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';

import { cohortWeeks, weekSteps } from './weekSteps';

interface WeekProjectsProps {
  batch: BatchDetail;
  tasks: readonly Task[];
  now: number;
  /** Classes that were held, and all of them. */
  held: number;
  planned: number;
}

/** The projects of a batch on phones: which weeks each takes, and how far the classes have come. */
export function WeekProjects({ batch, tasks, now, held, planned }: WeekProjectsProps) {
  const words = useStrings().batches;
  return (
    <Stack>
      <SectionLabel text={words.projectsTitle} />
      <Card compact>
        <StepLine
          flushEnd
          steps={weekSteps(batch, tasks, now, Math.min(held + 1, planned), planned, words)}
        />
      </Card>
    </Stack>
  );
}

/** The weeks of a cohort, a step each. */
function CohortWeek({ batch }: { batch: BatchDetail }) {
  const words = useStrings().nicheB.cohort;
  const now = useDay();
  return <LStepList steps={cohortWeeks(batch, now, words, (day) => weekdayDay(day, INDIA))} />;
}

/** What joining a cohort brings, week by week. */
export function CohortOpenBody({ batch }: { batch: BatchDetail }) {
  const { eachWeekBiz } = useStrings().nicheB.cohort;
  return (
    <Stack>
      <SectionLabel text={eachWeekBiz} />
      <LCard pad>
        <CohortWeek batch={batch} />
      </LCard>
    </Stack>
  );
}
