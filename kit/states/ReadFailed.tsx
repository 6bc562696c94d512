import { isUnreached } from '@/core/api/isUnreached';
import { useConnectivity } from '@/device/connectivity';

import { EmptyState } from './EmptyState';

interface ReadFailedProps {
  error?: unknown;
  onRetry: () => unknown;
  /** On a surface that is there already. */
  bare?: boolean;
  tight?: boolean;
}

/** A read that failed: it says whether the network is to blame, and offers to try again. */
export function ReadFailed({ error, onRetry, ...look }: ReadFailedProps) {
  const isOffline = useConnectivity((state) => state.offline);
  return <EmptyState {...look} onRetry={() => void onRetry()} offline={isOffline || isUnreached(error)} />;
}
