/*
 * Fills the place of the message list when there is no message to draw. Waiting comes first, then
 * an error, then the empty words, so a pending read shows the placeholder bubbles even if an error
 * is set. Both scrolling forms take the height left to them and centre short content. The children
 * are drawn only below the empty words, not while waiting or after a failure.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Skeleton } from '@/kit/states/Skeleton';

interface EmptyFeedProps {
  error: Error | null;
  isPending: boolean;
  onRetry: () => void;
  chat: boolean;
  /** A topic is chosen, and nothing is in it. */
  inTopic: boolean;
  creatorFirst: string;
  /** What waits for its time. */
  children?: ReactNode;
}

/** A chat without a message to show. */
export function EmptyFeed({
  error,
  isPending,
  onRetry,
  chat,
  inTopic,
  creatorFirst,
  children,
}: EmptyFeedProps) {
  const { groupChat: words, group } = useStrings();
  if (isPending) return <Bubbles />;
  if (error)
    return (
      <ScrollView
        style={styles.fill}
        contentContainerStyle={styles.middle}
        keyboardShouldPersistTaps="handled"
      >
        <View style={styles.failed}>
          <ReadFailed error={error} onRetry={onRetry} />
        </View>
      </ScrollView>
    );
  // A chosen topic wins over the kind of group: with inTopic set, a chat and a channel get the
  // same words and differ only in the icon.
  const [title, body] = inTopic
    ? [words.topicEmpty, words.topicEmptyBody]
    : chat
      ? [group.emptyGroupTitle, group.emptyGroupBody(creatorFirst)]
      : [words.channelEmpty, words.channelEmptyBody(creatorFirst)];
  return (
    <ScrollView style={styles.fill} contentContainerStyle={styles.middle} keyboardShouldPersistTaps="handled">
      <View style={styles.words}>
        <EmptyState bare kitIcon={chat ? 'chat' : 'mega'} title={title} body={body} />
      </View>
      {children}
    </ScrollView>
  );
}

/**
 * Each width is also the key of its bubble, so no two may be the same. The bubbles at 1 and 4, 44%
 * and 56% wide, sit at the far end, since at % 3 is 1 for both.
 */
const widths = ['62%', '44%', '70%', '38%', '56%'] as const;

/** The shape of messages to come. */
const Bubbles = () => (
  <View aria-busy style={styles.bubbles}>
    {widths.map((width, at) => (
      <Skeleton key={width} style={[styles.bubble, { width }, at % 3 === 1 && styles.mine]} />
    ))}
  </View>
);

/**
 * The content style uses flexGrow, so short content is centred and tall content can still outgrow
 * the screen and scroll.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flexGrow: 1, justifyContent: 'center', paddingVertical: 24 },
  failed: { width: '100%', maxWidth: 440, alignSelf: 'center', paddingHorizontal: 16 },
  words: { paddingHorizontal: 32 },
  bubbles: { flex: 1, justifyContent: 'flex-end', gap: 12, padding: 14, overflow: 'hidden' },
  bubble: { height: 46, borderRadius: 20 },
  mine: { alignSelf: 'flex-end' },
});
