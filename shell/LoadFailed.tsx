import { ApiError } from '@/core/api/ApiError';
import { isNotAllowed } from '@/core/api/isNotAllowed';
import { meantFor } from '@/core/api/meantFor';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { GroupOnly } from '@/kit/states/GroupOnly';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { NoRight } from '@/kit/states/NoRight';

import { useCommunityParams } from './communities/communityParams';
import { usePaneBack } from './usePaneBack';

/** The thing is gone, or not for me: asking again will not help. */
export const isMissing = (error: unknown) =>
  error instanceof ApiError && error.status >= 400 && error.status < 500;

const BACK = 'chevron-left' as const;

interface LoadFailedProps {
  error?: unknown;
  missing?: boolean;
  onBack?: () => void;
  /** Offered first, unless the thing is missing: whoever came by a link could only leave otherwise. */
  onRetry?: () => void;
}

/** Stands in the place of a page whose first read failed. */
export function LoadFailed({ error, missing = false, onBack, onRetry }: LoadFailedProps) {
  const { common } = useStrings();
  const paneBack = usePaneBack();
  const { id: communityId } = useCommunityParams();
  const back = () => (onBack ?? paneBack)();
  const leave = { action: common.back, onAction: back };
  if (isNotAllowed(error)) return <NoRight {...leave} />;
  if (communityId && meantFor(error) === 'members')
    return <MembersOnly state="members-only" communityId={communityId} />;
  if (meantFor(error) === 'group') return <GroupOnly />;
  const isGone = missing || isMissing(error);
  const texts = isGone
    ? { title: common.notFoundTitle, body: common.notFoundBody }
    : { title: common.offline };
  const actions =
    isGone || !onRetry
      ? { ...leave, actionIcon: BACK }
      : {
          action: common.retry,
          onAction: () => onRetry(),
          secondary: common.back,
          onSecondary: back,
          secondaryIcon: BACK,
        };
  return <EmptyState kitIcon="info" tone="danger" {...texts} {...actions} />;
}
