import { SkeletonList } from '@/kit/states/SkeletonList';
import { LoadFailed } from '@/shell/LoadFailed';

import { ManagePage } from './ManagePage';

interface ManagePageLoadingProps {
  title?: string;
  communityId?: string | null;
  section?: string;
  error?: unknown;
  onRetry?: () => void;
}

/** A manage page until its first data is there, or when that failed. */
export const ManagePageLoading = ({ error, onRetry, ...page }: ManagePageLoadingProps) => (
  <ManagePage {...page}>
    {error ? <LoadFailed error={error} onRetry={onRetry} /> : <SkeletonList variant="row" count={4} />}
  </ManagePage>
);
