import { useQuery } from '@tanstack/react-query';

import { submissionQuery, taskQuery } from '@/core/queries/tasks';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { nicheTaskPage } from '../send/nicheTaskPage';
import { usePageWords } from '../send/pieces';
import { useReviewAccess } from '../useReviewAccess';
import { DanceReviewPhone } from './feedback/DanceReviewPhone';
import { ExamMarksPhone } from './feedback/ExamMarksPhone';
import { Feedback } from './feedback/Feedback';
import { isBack } from './feedback/pieces';
import { Review } from './Review';

interface SubmissionPageProps {
  communityId: string;
  submissionId: string;
}

/** Sent work: its reviewer writes feedback, its sender reads it. */
export function SubmissionPage({ communityId, submissionId }: SubmissionPageProps) {
  const back = usePaneBack();
  const { sub, community } = usePageWords(communityId);
  const { can, ready } = useReviewAccess(communityId);
  const { data: d, error, refetch } = useQuery(submissionQuery(communityId, submissionId));
  const task = useQuery({ ...taskQuery(communityId, d?.taskId ?? ''), enabled: d !== undefined && !can });
  const top = <SubTop title={d?.taskTitle ?? ''} subtitle={sub} onBack={back} />;
  if (!d || !ready || (!can && task.isLoading))
    return (
      <ProgramActionScreen top={top}>
        {error && !d ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </ProgramActionScreen>
    );
  if (can) return <Review communityId={communityId} d={d} top={top} />;
  const page = isBack(d) && task.data ? nicheTaskPage(community?.niche, task.data) : null;
  const view = { communityId, d, sub, onBack: back };
  if (page === 'answer') return <ExamMarksPhone {...view} />;
  return page === 'dance' ? <DanceReviewPhone {...view} /> : <Feedback {...view} />;
}
