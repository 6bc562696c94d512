import { ApiError } from '@/core/api/ApiError';
import { isNotAllowed } from '@/core/api/isNotAllowed';
import { isUnreached } from '@/core/api/isUnreached';
import { useStrings } from '@/core/locale/useStrings';
import { useConnectivity } from '@/device/connectivity';

import { EmptyState } from './EmptyState';
import { NoRight } from './NoRight';

interface ReadFailedProps {
  error?: unknown;
  onRetry: () => unknown;
  /** On a surface that is there already. */
  bare?: boolean;
  tight?: boolean;
}

const isForMembers = (error: unknown) => error instanceof ApiError && error.code === 'membership.required';

const isGone = (error: unknown) => error instanceof ApiError && error.status === 404;

/** A read that failed: it says whether the network or a missing right is to blame, or that the thing is gone. */
export function ReadFailed({ error, onRetry, ...look }: ReadFailedProps) {
  const isOffline = useConnectivity((state) => state.offline);
  const { common, gateNL } = useStrings();
  if (isNotAllowed(error)) return <NoRight {...look} />;
  if (isForMembers(error))
    return <EmptyState {...look} kitIcon="lock" title={gateNL.title(null)} body={gateNL.body} />;
  if (isGone(error))
    return <EmptyState {...look} kitIcon="search" title={common.notFoundTitle} body={common.notFoundBody} />;
  return <EmptyState {...look} onRetry={() => void onRetry()} offline={isOffline || isUnreached(error)} />;
}
