/*
 * Reads one request and shows the page of whoever looks at it. Until there is a request it shows a
 * skeleton, or the failure with a retry. Both pages get the same `step`, so they act on the very
 * read that was made here.
 */
import { lazyPart } from '@/core/boot/lazyPart';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { usePaneBack } from '@/shell/usePaneBack';

import { MemberRequest } from './MemberRequest';
import { useWorkStep } from './useWorkStep';

/**
 * Loaded when first rendered, so a member's visit doesn't fetch the creator's page.
 */
const CreatorRequest = lazyPart(async () => (await import('../creator/CreatorRequest')).CreatorRequest);

/** One request, as the side that looks sees it. */
export function WorkRequestScreen({ communityId, requestId }: { communityId: string; requestId: string }) {
  const back = usePaneBack();
  const step = useWorkStep(communityId, requestId);
  const { request, read } = step;
  // The request is asked for before the error: while there is one, a failed read doesn't replace
  // the page.
  if (!request)
    return (
      <CoursePageFrame header={<SubTop onBack={back} />}>
        {read.error ? (
          <LoadFailed error={read.error} onBack={back} onRetry={read.refetch} />
        ) : (
          <SkeletonDetail cover={false} />
        )}
      </CoursePageFrame>
    );
  // Any viewer other than 'member' gets the creator's page.
  const Side = request.viewer === 'member' ? MemberRequest : CreatorRequest;
  return <Side communityId={communityId} request={request} step={step} />;
}
