import { lazyPart } from '@/core/boot/lazyPart';
import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { usePreviewScope } from '@/kit/contexts';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { usePaneBack } from '@/shell/usePaneBack';

import { BookSessionView } from './BookSessionView';

const BookingsManage = lazyPart(async () => (await import('../manage/BookingsManage')).BookingsManage);

/** Members book here; the creator finds the bookings instead, unless looking at the members' side. */
export function BookSessionScreen() {
  const { id, title } = useCommunityParams();
  const { query } = useMyCommunities();
  const isCreator = useMay(id)('creator');
  const isPreview = !!usePreviewScope();
  const back = usePaneBack();
  if (query.isLoading) return <SubPageSkeleton />;
  if (isCreator && !isPreview) return <BookingsManage communityId={id} title={title} />;
  return <BookSessionView communityId={id} onBack={back} />;
}
