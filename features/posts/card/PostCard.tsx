import { memo } from 'react';

import { HeldAsOne } from '@/kit/press/heldAsOne';

import { ChannelPost } from '../channel/ChannelPost';
import { ChatPost } from '../bubble/ChatPost';
import type { PostCardProps } from './PostCardProps';
import { PostPlace, usePostPlace } from './PostPlace';

/** A post of a group, in the look of its chat or channel. Lists put one `PostPlace` around all of theirs. */
export const PostCard = memo(function PostCard(props: PostCardProps) {
  const { communityId, bleed = false } = props;
  const inPlace = usePostPlace()?.communityId === communityId;
  const { onLongPress } = props;
  const post = (
    <HeldAsOne value={onLongPress && (() => onLongPress(props.post))}>
      {bleed ? <ChannelPost {...props} /> : <ChatPost {...props} />}
    </HeldAsOne>
  );
  return inPlace ? post : <PostPlace communityId={communityId}>{post}</PostPlace>;
});
