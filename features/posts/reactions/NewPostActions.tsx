/*
 * Connects one post to its action row. Reactions come from `useQuickReact` instead of straight
 * from the post, so a tap shows before the platform has answered. Comments open with the post
 * handed along, and sharing is offered only once `usePostShare` returns a function, since its null
 * becomes undefined here.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { feedPostsQueryKey } from '@/core/queries/channelPosts';
import { latestPostKey } from '@/core/queries/latestPost';

import { openComments } from '../comments/openComments';
import { usePostShare } from '../share/usePostShare';
import { ChannelActions } from './ChannelActions';
import { useQuickReact } from './useQuickReact';

interface NewPostActionsProps {
  community: { id: string };
  groupId: string;
  groupName?: string;
  post: GroupMessage;
}

/** Reactions, comments and sharing under a channel's post, outside of its channel. */
export function NewPostActions({ community, groupId, groupName, post }: NewPostActionsProps) {
  const communityId = community.id;
  // These two query keys are invalidated after each reaction, refused or not, so that cached
  // copies of the post catch up with the platform.
  const quick = useQuickReact(
    { communityId, groupId, messageId: post.id },
    { reactions: post.reactions, mine: post.myReactions },
    [latestPostKey(groupId), feedPostsQueryKey],
  );
  const share = usePostShare(communityId, groupId, post, { job: alertViewOf(post)?.jobAlert });
  return (
    <ChannelActions
      reactions={quick.reactions}
      mine={quick.mine}
      onReact={(emoji) => void quick.onReact(emoji)}
      commentCount={post.commentCount}
      commentsEnabled={post.commentsEnabled}
      onComments={() => openComments({ communityId, groupId, groupName, post })}
      onShare={share ?? undefined}
    />
  );
}
