import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { type ListQuery, ListState } from '@/kit/states/ListState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface CommentsEmptyProps {
  query: ListQuery;
  canComment: boolean;
}

/** In the place of comments: they load, they failed to, or there are none. */
export function CommentsEmpty({ query, canComment }: CommentsEmptyProps) {
  const { c } = useTheme();
  const { comments } = useStrings().feed;
  const none = (
    <View style={styles.empty}>
      <View style={[styles.disc, { backgroundColor: c.primarySoft }]}>
        <KitIcon name="chat" color={c.primaryStrong} />
      </View>
      <Text weight="bold" style={styles.centred}>
        {comments.empty}
      </Text>
      {canComment ? (
        <Text style={[typeStyle('meta'), styles.centred, { color: c.meta }]}>{comments.emptyBody}</Text>
      ) : null}
    </View>
  );
  return <ListState bare query={query} skeleton={<SkeletonRows count={3} circle />} empty={none} />;
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 4, paddingVertical: 32, paddingHorizontal: 16 },
  disc: {
    width: 56,
    height: 56,
    marginBottom: 10,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  centred: { textAlign: 'center' },
});
