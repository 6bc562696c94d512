import type { GroupMessage } from '@/contract/groupMessage';

/** What I reported is not read in the answers to it either. */
export const withoutQuote = (post: GroupMessage): GroupMessage => ({
  ...post,
  replyTo: post.replyTo && { ...post.replyTo, name: null, snippet: null, deleted: true },
});
