/*
 * Decides who sees sent work and how: a reviewer gets the page to write feedback on, anybody else
 * gets one to read it. Rights and the submission load first. The reviewer's way then waits for a
 * separately opened copy, the reader's for the task, which decides the layout.
 */
import { useQuery } from '@tanstack/react-query';

import { dotted } from '@/core/format/dotted';
import { submissionQuery, taskQuery } from '@/core/queries/tasks';
import { useOpened } from '@/core/writes/useOpened';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { useOpenWhileWriting } from '@/shell/frame/useOpenWhileWriting';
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
  const { can: helps, ready } = useReviewAccess(communityId);
  const { data: d, error, refetch } = useQuery(submissionQuery(communityId, submissionId));
  // Whoever sent the work reads it as its sender, even with the right to review others.
  const can = useOpenWhileWriting(helps) && !d?.asSender;
  // Asked only for a reader, and not before the submission has told which task it belongs to; the
  // empty id is never fetched.
  const task = useQuery({ ...taskQuery(communityId, d?.taskId ?? ''), enabled: d !== undefined && !can });
  // A review is written on top of the work as it stands now.
  const opened = useOpened({ ...submissionQuery(communityId, submissionId), enabled: ready && can });
  // For a reader an error counts only while there is nothing to show, so a failed refresh does not
  // take away feedback that is already on the page.
  const failure = can ? opened.error : d ? null : error;
  const top = <SubTop title={d?.taskTitle ?? ''} subtitle={sub} onBack={back} />;
  if (can && opened.data) return <Review communityId={communityId} d={opened.data} top={top} />;
  // A task that is closed to its sender by now is asked for again by the page itself.
  if (!d || !ready || can || (task.isLoading && !task.isFetched))
    return (
      <ProgramActionScreen top={top}>
        {failure ? (
          <LoadFailed error={failure} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </ProgramActionScreen>
    );
  // Special layouts need feedback that has come back and a task that has loaded. If either is
  // missing, the general page is shown.
  const page = isBack(d) && task.data ? nicheTaskPage(community?.niche, task.data) : null;
  const view = { communityId, d, sub: dotted(d.participantName, sub), onBack: back };
  if (page === 'answer') return <ExamMarksPhone {...view} />;
  return page === 'dance' ? <DanceReviewPhone {...view} /> : <Feedback {...view} />;
}
