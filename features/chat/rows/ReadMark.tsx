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
export function ReadMark({ post }: { post: GroupMessage }) {
  const isHere = useReadMarkHere(post.id);
  return isHere && post.seenCount ? <Mark post={post} count={post.seenCount} /> : null;
}

function Mark({ post, count }: { post: GroupMessage; count: number }) {
  const { stamp } = useChatLook();
  const { reading } = useStrings().chatLines;
  const showSeen = useFeedPlace()?.showSeen;
  return (
    <Press
      role="button"
      hitSlop={8}
      disabled={!showSeen}
      onPress={() => showSeen?.(post)}
      style={styles.mark}
    >
      <ScaledText numberOfLines={1} style={[styles.words, { color: stamp }]}>
        {reading.count(count)}
      </ScaledText>
    </Press>
  );
}

const styles = StyleSheet.create({
  mark: { alignSelf: 'flex-end', marginTop: -6, marginRight: 16, marginBottom: 10 },
  words: { fontFamily: font.rn.medium, fontSize: fs.chatTime, lineHeight: lh.chatTime },
});
