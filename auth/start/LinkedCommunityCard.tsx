import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Avatar } from '@/kit/Avatar';
import { Card } from '@/kit/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { LinkedCommunity } from './useLinkedCommunity';

/** The community that waits for the person. */
export function LinkedCommunityCard({ community }: { community: LinkedCommunity }) {
  const { c } = useTheme();
  const { creatorMembers } = useStrings().shell.onboard;
  const { name, niche, creator, members } = community;
  return (
    <Card>
      <View style={styles.row}>
        <Avatar name={name} niche={niche} size={52} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={[typeStyle('heading'), { color: c.ink }]}>
            {name}
          </Text>
          <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
            {creatorMembers(creator, members)}
          </Text>
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
