import type { ReactNode } from 'react';

import { ReadFailed } from './ReadFailed';
import { SkeletonList } from './SkeletonList';

/** What the result of any query has. */
export interface ListQuery {
  data: unknown;
  error: unknown;
  refetch: () => unknown;
}

interface ListStateProps {
  query: ListQuery;
  /** What could be here. Drawn only after a real answer, never after a failure: "none" may be untrue then. */
  empty?: ReactNode;
  /** The shape of what comes, where it is not a card of rows. */
  skeleton?: ReactNode;
  /** The failure stands on a surface that is there already. */
  bare?: boolean;
  tight?: boolean;
}

/** What stands in the place of a list without rows: it waits, has failed, or is empty. */
export function ListState({ query, empty = null, skeleton, bare, tight }: ListStateProps) {
  if (query.data !== undefined) return empty;
  if (!query.error) return skeleton ?? <SkeletonList />;
  return <ReadFailed error={query.error} onRetry={query.refetch} bare={bare} tight={tight} />;
}
