import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { Text } from '@/kit/text/Text';

interface HeadCardProps extends Pick<KitTileProps, 'icon' | 'tone'> {
  title: string;
  line: string;
}

/** How things stand, in two lines. */
export const HeadCard = ({ icon, tone, title, line }: HeadCardProps) => (
  <Card>
    <View style={styles.row}>
      <KitTile round icon={icon} tone={tone} size={44} />
      <View style={styles.words}>
        <Text variant="t17">{title}</Text>
        <Text variant="m">{line}</Text>
      </View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
});
