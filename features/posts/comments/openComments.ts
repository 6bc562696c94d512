import { create } from 'zustand';

import type { GroupMessage } from '@/contract/groupMessage';

/** What is known of a post where its record is not at hand. */
export interface LightPost {
  id: string;
  commentCount?: number;
  commentsEnabled?: boolean;
  authorName?: string;
  authorIsMe?: boolean;
}

export interface CommentsTarget {
  communityId: string;
  groupId: string;
  groupName?: string;
  post: GroupMessage | LightPost;
}

export const useCommentsTarget = create<{ target: CommentsTarget | null }>(() => ({ target: null }));

/** Opens the comments of a post over any screen. */
export const openComments = (target: CommentsTarget) => useCommentsTarget.setState({ target });

export const closeComments = () => useCommentsTarget.setState({ target: null });

export type CommentedPost = Pick<GroupMessage, 'id' | 'commentCount' | 'commentsEnabled'> & {
  author: Pick<GroupMessage['author'], 'alias' | 'displayName' | 'isMe' | 'isStaff'>;
};

export function commentedPost(post: GroupMessage | LightPost): CommentedPost {
  if ('author' in post) return post;
  const { id, commentCount = 0, commentsEnabled = true, authorName, authorIsMe = false } = post;
  const author = {
    alias: authorName ?? '',
    displayName: authorName ?? null,
    isMe: authorIsMe,
    isStaff: false,
  };
  return { id, commentCount, commentsEnabled, author };
}
