import { isNotAllowed } from '@/core/api/isNotAllowed';
import { isUnreached } from '@/core/api/isUnreached';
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

/** A read that failed: it says whether the network or a missing right is to blame. */
export function ReadFailed({ error, onRetry, ...look }: ReadFailedProps) {
  const isOffline = useConnectivity((state) => state.offline);
  if (isNotAllowed(error)) return <NoRight {...look} />;
  return <EmptyState {...look} onRetry={() => void onRetry()} offline={isOffline || isUnreached(error)} />;
}
