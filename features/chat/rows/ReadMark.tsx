/*
 * Shows the count of readers below the one post that the read mark hook picks out. ReadMark
 * decides whether anything is drawn, and Mark draws the words and opens the list of readers
 * through the feed place.
 */
import { StyleSheet } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';

import { useReadMarkHere } from '../feed/ReadMarkAt';
import { useChatLook } from '@/kit/chat/useChatLook';
import { useFeedPlace } from './FeedPlace';

/** How many members have read up to this post; the platform tells only those who may know. */
export function ReadMark({ post, runLast }: { post: GroupMessage; runLast: boolean }) {
  const isHere = useReadMarkHere(post.id);
  // A count that is missing or 0 draws nothing. Mark is a component of its own, so rows without a
  // mark do not run its hooks.
  return isHere && post.seenCount ? <Mark post={post} count={post.seenCount} runLast={runLast} /> : null;
}

function Mark({ post, count, runLast }: { post: GroupMessage; count: number; runLast: boolean }) {
  const { stamp } = useChatLook();
  const { reading } = useStrings().chatLines;
  // Outside a feed place, or in one that gives no showSeen, the count can still be read but the
  // press is disabled.
  const showSeen = useFeedPlace()?.showSeen;
  return (
    <Press
      role="button"
      hitSlop={8}
      disabled={!showSeen}
      onPress={() => showSeen?.(post)}
      style={[styles.mark, runLast && styles.afterRun]}
    >
      <ScaledText numberOfLines={1} style={[styles.words, { color: stamp }]}>
        {reading.count(count)}
      </ScaledText>
    </Press>
  );
}

const styles = StyleSheet.create({
  mark: { alignSelf: 'flex-end', marginTop: 4, marginRight: 16, marginBottom: 10 },
  /** The last post of a run has room below it. */
  afterRun: { marginTop: -6 },
  words: { fontFamily: font.rn.medium, fontSize: fs.chatTime, lineHeight: lh.chatTime },
});
