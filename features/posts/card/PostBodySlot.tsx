import type { GroupMessage } from '@/contract/groupMessage';
import type { PostBody, PostBodyProps } from '@/features/cards/PostBody';
import { NichePostContext } from '@/kit/cards/nichePost';

import type { PostCardProps } from './PostCardProps';

export interface PostBodySlotProps extends Pick<PostBodyProps, 'plain' | 'words' | 'files'> {
  body: PostBody;
  card: PostCardProps;
}

/** Words that only repeat the card's title are not said twice; a quiz has no title of its own. */
function captionOf({ body, payload }: GroupMessage) {
  if (payload?.quiz) return body;
  const title = typeof payload?.title === 'string' ? payload.title.trim() : null;
  return body && body.trim() !== title ? body : null;
}

/** Draws a post's card, and tells it of the post around it. */
export function PostBodySlot({ body: { Body }, card, plain, words, files }: PostBodySlotProps) {
  const { post, communityId, bleed, noDisclaimer, onVote } = card;
  const { isMe, isStaff } = post.author;
  return (
    <NichePostContext value={{ body: captionOf(post), own: isMe && isStaff, chat: noDisclaimer ?? !bleed }}>
      <Body
        {...{ post, communityId, plain, words, files }}
        place={bleed ? 'channel' : 'chat'}
        onVote={onVote && ((option) => onVote(post, option))}
      />
    </NichePostContext>
  );
}
