import type { GroupMessage } from '@/contract/groupMessage';
import { doubleTapReaction } from '@/media/doubleTap/doubleTapReaction';

/** What a double tap on a post does. Tells whether it gave a heart. */
export function heartOn(post: GroupMessage, react: (post: GroupMessage, emoji: string) => void) {
  const emoji = doubleTapReaction(post.myReactions);
  if (emoji) react(post, emoji);
  return emoji !== null;
}
