/*
 * Stacks a post's title, the words given as children and its files. Without a post only the words
 * remain. BubbleMedia is told the kind 'text', as the post's type here has none.
 */
import type { ReactNode } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

import { BubbleMedia } from '../bubble/BubbleMedia';
import { PostTitle } from './PostTitle';

interface PostAsSentProps {
  post?: (Pick<GroupMessage, 'id' | 'attachments'> & { title: string | null }) | null;
  /** Its words. */
  children: ReactNode;
}

/** All of a post, for those who decide about it. */
export const PostAsSent = ({ post, children }: PostAsSentProps) => (
  <>
    {post?.title ? <PostTitle text={post.title} /> : null}
    {children}
    {post?.attachments.length ? <BubbleMedia post={{ ...post, kind: 'text' }} solid={false} /> : null}
  </>
);
