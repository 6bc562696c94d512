import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

import type { CommentThread } from './useCommentThread';

/** Below the comments that were read, while the post has more. */
export function EarlierComments({ thread: { hasEarlier, readEarlier, query } }: { thread: CommentThread }) {
  const { earlier } = useStrings().postActs;
  if (!hasEarlier) return null;
  return (
    <View style={styles.foot}>
      <Button variant="mini" title={earlier} loading={query.isFetching} onPress={() => void readEarlier()} />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { alignItems: 'center', paddingVertical: 12 } });
