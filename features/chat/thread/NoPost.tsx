/*
 * Fills the post's place with a skeleton, an empty state or a retry, chosen by the query's error
 * alone.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';

interface NoPostProps {
  query: UseQueryResult<unknown>;
  onChat: () => void;
}

/** In the place of a post that loads, cannot be read, or is gone. */
export function NoPost({ query, onChat }: NoPostProps) {
  const { postActs } = useStrings();
  const { error } = query;
  // Without an error the skeleton stays, even if the query has finished, so the caller must draw
  // this only while it has no post.
  if (!error) return <SkeletonDetail />;
  // Only a 404 from the API counts as gone and leads to the chat; any other error offers to run
  // the query again.
  const isGone = error instanceof ApiError && error.status === 404;
  return (
    <View style={{ paddingHorizontal: 16, paddingTop: 16 }}>
      {isGone ? (
        <EmptyState
          kitIcon="chat"
          title={postActs.gone}
          body={postActs.goneBody}
          action={postActs.openChat}
          onAction={onChat}
        />
      ) : (
        <ReadFailed error={error} onRetry={query.refetch} />
      )}
    </View>
  );
}
