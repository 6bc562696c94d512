import type { ReactNode } from 'react';

import { STARTED_AT } from '@/core/boot/firstPaint';

import { ReadFailed } from './ReadFailed';
import { SkeletonList } from './SkeletonList';

/** What the result of any query has. */
export interface ListQuery {
  data: unknown;
  error: unknown;
  refetch: () => unknown;
  isFetching?: boolean;
  dataUpdatedAt?: number;
}

interface ListStateProps {
  query: ListQuery;
  /**
   * What could be here. "None" may be untrue after a failure, and while an answer that the phone had stored is read
   * again: neither counts as an answer then.
   */
  empty?: ReactNode;
  /** The shape of what comes, where it is not a card of rows. */
  skeleton?: ReactNode;
  /** The failure stands on a surface that is there already. */
  bare?: boolean;
  tight?: boolean;
}

/** What stands in the place of a list without rows: it waits, has failed, or is empty. */
export function ListState({ query, empty = null, skeleton, bare, tight }: ListStateProps) {
  const { data, error, refetch, isFetching = false, dataUpdatedAt = STARTED_AT } = query;
  const isUnsure = Boolean(error) || (isFetching && dataUpdatedAt < STARTED_AT);
  if (data !== undefined && !(empty && isUnsure)) return empty;
  if (!error || isFetching) return skeleton ?? <SkeletonList />;
  return <ReadFailed error={error} onRetry={refetch} bare={bare} tight={tight} />;
}
