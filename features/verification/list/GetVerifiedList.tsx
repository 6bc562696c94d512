/*
 * Chooses which verification view a creator sees. The server's status and last submission are
 * reduced to one of four states, and each state has its own view; until there is data, a skeleton
 * or a load error stands in. The verification object is loaded once here and passed down, so the
 * views share the same draft and submit.
 */
import { useQuery } from '@tanstack/react-query';

import type { CreatorVerification } from '@/contract/verification';
import { earningsQuery } from '@/core/queries/earnings';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { LoadFailed } from '@/shell/LoadFailed';

import { useCreatorCommunity } from '../useCreatorCommunity';
import { useVerifySubmit } from '../useVerifySubmit';
import { Page } from './Page';
import { RedoView } from './RedoView';
import { ReviewView } from './ReviewView';
import { TodoView } from './TodoView';
import { VerifiedView } from './VerifiedView';

type VerificationScreenState = 'verified' | 'review' | 'redo' | 'todo';

/**
 * Status is tested before the submission, so while it is 'pending' the review view shows even if
 * the submission still says 'needs_resubmission'. A rejected status leads to 'redo' with or
 * without a submission.
 */
export function verificationState({ status, submission }: CreatorVerification): VerificationScreenState {
  if (status === 'verified') return 'verified';
  if (status === 'pending') return 'review';
  return submission?.status === 'needs_resubmission' || status === 'rejected' ? 'redo' : 'todo';
}

/** Where a creator stands on the way to selling. */
export function GetVerifiedList() {
  const community = useCreatorCommunity();
  useCommunityTheme(community);
  const verification = useVerifySubmit();
  // Counted in paise. It is 0 while earnings are loading or have failed, so that query never holds
  // up the screen.
  const held = useQuery(earningsQuery()).data?.payout.waitingOnVerificationPaise ?? 0;
  const { v, status } = verification;
  // Tests for missing data and not for an error, so the failure page appears only when there is
  // nothing to show.
  if (!v)
    return (
      <Page communityId={community?.id}>
        {status.error ? (
          <LoadFailed error={status.error} onRetry={() => void status.refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </Page>
    );
  switch (verificationState(v)) {
    case 'verified':
      return <VerifiedView />;
    case 'review':
      return (
        <Page communityId={community?.id}>
          <ReviewView v={v} held={held} />
        </Page>
      );
    case 'redo':
      return <RedoView verification={verification} held={held} />;
    default:
      return <TodoView verification={verification} held={held} />;
  }
}
