import { lazy, Suspense } from 'react';

import { useMyCommunities } from '@/core/communities/useMyCommunities';

import { closeComments, commentedPost, useCommentsTarget } from './openComments';

const CommentsSheet = lazy(async () => ({ default: (await import('./CommentsSheet')).CommentsSheet }));

/** Shows the comments that any screen opened. */
export function CommentsHost() {
  const { target } = useCommentsTarget();
  const { all } = useMyCommunities();
  if (!target) return null;
  const { communityId, groupId, groupName = '', post } = target;
  const mine = all.find(({ id }) => id === communityId);
  const isStaff = mine !== undefined && mine.role !== 'member';
  return (
    <Suspense>
      <CommentsSheet
        key={post.id}
        {...{ communityId, groupId, groupName, isStaff }}
        communityName={mine?.name ?? ''}
        post={commentedPost(post)}
        showsRealNames={isStaff}
        myAlias={mine?.alias ?? ''}
        myMembershipId={mine?.membershipId ?? null}
        onClose={closeComments}
      />
    </Suspense>
  );
}
