import { SkeletonList } from '@/kit/states/SkeletonList';
import { LoadFailed } from '@/shell/LoadFailed';

import { ManagePage } from './ManagePage';

interface ManagePageLoadingProps {
  title: string;
  communityId?: string | null;
  error?: unknown;
  onRetry?: () => void;
}

/** A manage page until its first data is there, or when that failed. */
export const ManagePageLoading = ({ title, communityId, error, onRetry }: ManagePageLoadingProps) => (
  <ManagePage title={title} communityId={communityId}>
    {error ? <LoadFailed error={error} onRetry={onRetry} /> : <SkeletonList variant="row" count={4} />}
  </ManagePage>
);
