import { lazyPart } from '@/core/boot/lazyPart';
import { mayIn } from '@/core/communities/mayIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { closeComments, commentedPost, useCommentsTarget } from './openComments';

const CommentsSheet = lazyPart(async () => (await import('./CommentsSheet')).CommentsSheet);

/** Shows the comments that any screen opened. */
export function CommentsHost() {
  const { target } = useCommentsTarget();
  const { all } = useMyCommunities();
  if (!target) return null;
  const { communityId, groupId, groupName = '', post } = target;
  const mine = all.find(({ id }) => id === communityId);
  const isStaff = mayIn(mine, 'team');
  return (
    <InCommunityColour theme={mine?.theme}>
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
    </InCommunityColour>
  );
}
