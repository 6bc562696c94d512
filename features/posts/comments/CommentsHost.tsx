import { usePathname } from 'expo-router';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useEffect, useState } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';
import { mayIn } from '@/core/communities/mayIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { closeComments, commentedPost, useCommentsTarget } from './openComments';

const CommentsSheet = lazyPart(async () => (await import('./CommentsSheet')).CommentsSheet);

/**
 * Shows the comments that any screen opened, and only over that one: an alert or a link among them leads on to a page
 * that they would cover. Whoever comes back finds them again, with what they were writing.
 */
export function CommentsHost() {
  const { target } = useCommentsTarget();
  const { all } = useMyCommunities();
  const path = usePathname();
  const [opened, setOpened] = useState({ target, path });
  if (opened.target !== target) setOpened({ target, path });
  // They go with whoever opened them: the next person who signs in here would find them over their home.
  useEffect(() => closeComments, []);
  if (!target) return null;
  const { communityId, groupId, groupName = '', post } = target;
  const mine = all.find(({ id }) => id === communityId);
  const isStaff = mayIn(mine, 'team');
  return (
    <IsFocusedContext value={path === opened.path}>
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
    </IsFocusedContext>
  );
}
