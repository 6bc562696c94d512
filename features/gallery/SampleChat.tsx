/*
 * Draws a list of sample posts as a chat or a channel that reacts to presses using local state
 * alone. Votes and reactions replace the post in that state through the same edit functions that
 * real posts use, and other actions just show a toast. chatRuns turns the current posts into marks
 * by id, which decide the gaps, date stamps and run ends.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { applyVote, toggleReaction } from '@/core/realtime/postEdits';
import { showToast } from '@/kit/dialogs/showToast';

import { ChatBackdrop } from '../chat/look/ChatBackdrop';
import { CHAT_GAPS } from '../chat/look/chatGaps';
import { chatRuns } from '../chat/look/chatRuns';
import { ChatStamp } from '../chat/look/ChatStamp';
import { isBubblePost } from '@/features/posts/content/isBubblePost';
import { PostCard } from '@/features/posts/card/PostCard';
import { SwipeReply, swipeWith } from '../chat/look/SwipeReply';
import { swiper } from '../chat/look/swiper';

interface SampleChatProps {
  posts: readonly GroupMessage[];
  channel?: boolean;
}

// Runs once when the module loads, so the swiper is set before SampleChat first draws a
// SwipeReply.
swipeWith(swiper);

/** Posts that answer to presses, without a platform. */
export function SampleChat({ posts: given, channel = false }: SampleChatProps) {
  const { gammaChat } = useStrings();
  // The prop only seeds the state; passing other posts later changes nothing unless the component
  // is mounted anew.
  const [posts, setPosts] = useState(given);
  // Works from the latest list, so two quick presses build on each other, and leaves the other
  // posts as the same objects.
  const change = (id: string, next: (post: GroupMessage) => GroupMessage) =>
    setPosts((all) => all.map((post) => (post.id === id ? next(post) : post)));
  const marks = chatRuns(
    posts.map((post) => ({
      id: post.id,
      at: post.createdAt,
      who: post.author.alias,
      joins: isBubblePost(post),
      mine: post.author.isMe,
    })),
    { today: gammaChat.today, yesterday: gammaChat.yesterday, older: shortDate },
    CHAT_GAPS,
  );
  return (
    <View style={{ marginHorizontal: -16, paddingVertical: 12 }}>
      <ChatBackdrop />
      {posts.map((post) => {
        const mark = marks.get(post.id);
        // A stamp takes the place of the gap, so a post gets one or the other. A channel gets
        // neither, though its marks still set runFirst and runLast.
        return (
          <View key={post.id} style={{ paddingTop: channel || mark?.stamp ? 0 : mark?.gap }}>
            {mark?.stamp && !channel ? <ChatStamp label={mark.stamp} first /> : null}
            <SwipeReply onReply={post.sending ? undefined : () => showToast('Reply')}>
              <PostCard
                post={post}
                communityId="sample"
                bleed={channel}
                head={channel}
                runFirst={mark?.first}
                runLast={mark?.last}
                onReact={({ id }, emoji) => change(id, (one) => toggleReaction(one, emoji))}
                onVote={({ id }, option) => change(id, (one) => applyVote(one, option))}
                onReplies={() => showToast('Comments')}
                onLongPress={() => showToast('Menu')}
                onEditHeld={() => showToast('Edit')}
                onShare={() => showToast('Share')}
              />
            </SwipeReply>
          </View>
        );
      })}
    </View>
  );
}
