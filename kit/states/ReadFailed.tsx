import { usePathname } from 'expo-router';

import { ApiError } from '@/core/api/ApiError';
import { isNotAllowed } from '@/core/api/isNotAllowed';
import { isUnreached } from '@/core/api/isUnreached';
import { meantFor } from '@/core/api/meantFor';
import { lazyPart } from '@/core/boot/lazyPart';
import { communityIdOf } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { useConnectivity } from '@/device/connectivity';

import { EmptyState } from './EmptyState';
import { GroupOnly } from './GroupOnly';
import { NoRight } from './NoRight';
import { SkeletonRows } from './SkeletonRows';

/** Home and its like are never refused so: it comes with the first page that is. */
const MembersOnly = lazyPart(
  async () => (await import('./MembersOnly')).MembersOnly,
  () => <SkeletonRows />,
);

interface Look {
  /** On a surface that is there already. */
  bare?: boolean;
  tight?: boolean;
}

interface ReadFailedProps extends Look {
  error?: unknown;
  onRetry: () => unknown;
}

/** Leads to the community that the page belongs to; in a small place it only says so. */
function ForMembers(look: Look) {
  const { gateNL } = useStrings();
  const communityId = communityIdOf(usePathname());
  if (communityId && !look.bare && !look.tight)
    return <MembersOnly state="members-only" communityId={communityId} />;
  return <EmptyState {...look} kitIcon="lock" title={gateNL.title(null)} body={gateNL.body} />;
}

const isGone = (error: unknown) => error instanceof ApiError && error.status === 404;

/** A read that failed: it says whether the network or a missing right is to blame, or that the thing is gone. */
export function ReadFailed({ error, onRetry, ...look }: ReadFailedProps) {
  const isOffline = useConnectivity((state) => state.offline);
  const { common } = useStrings();
  const whose = meantFor(error);
  if (isNotAllowed(error)) return <NoRight {...look} />;
  if (whose === 'members') return <ForMembers {...look} />;
  if (whose === 'group') return <GroupOnly {...look} />;
  if (isGone(error))
    return <EmptyState {...look} kitIcon="search" title={common.notFoundTitle} body={common.notFoundBody} />;
  return <EmptyState {...look} onRetry={() => void onRetry()} offline={isOffline || isUnreached(error)} />;
}
