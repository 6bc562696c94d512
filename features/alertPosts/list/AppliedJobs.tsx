import { useInfiniteQuery } from '@tanstack/react-query';

import type { AlertPost } from '@/contract/alertPosts';
import { useAllPages } from '@/core/cache/useAllPages';
import { useDay } from '@/core/clock/useTimely';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { appliedJobsQuery } from '@/core/queries/alertPosts';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';

import { isToday } from './alertDates';

/** The jobs that I marked as applied, also those that have closed. */
export function useAppliedJobs(communityId: string, enabled = true): AlertPost[] {
  const marked = useInfiniteQuery({ ...appliedJobsQuery(communityId), enabled });
  useAllPages(marked, enabled);
  return (marked.data?.pages ?? []).flatMap(({ alerts }) => alerts).filter(({ applied }) => applied);
}

interface AppliedJobsProps {
  communityId: string;
  jobs: readonly AlertPost[];
  /** The job whose page this is. */
  hereId?: string;
}

export function AppliedJobs({ communityId, jobs, hereId }: AppliedJobsProps) {
  const router = useWarmRouter();
  const words = useStrings().nicheA.alerts;
  const now = useDay();
  return (
    <Card kind="list">
      {jobs.map(({ messageId, jobAlert, appliedAt }) => (
        <Row
          wrap
          key={messageId}
          title={[jobAlert?.role, jobAlert?.company].filter(Boolean).join(', ')}
          meta={
            appliedAt && (isToday(appliedAt, now) ? words.markedToday : words.marked(shortDate(appliedAt)))
          }
          right={<Tag tone="mint" label={words.appliedTag} />}
          onPress={
            messageId === hereId
              ? undefined
              : () =>
                  router.push({
                    pathname: '/(app)/community/[id]/alerts/[messageId]',
                    params: { id: communityId, messageId },
                  })
          }
        />
      ))}
    </Card>
  );
}
