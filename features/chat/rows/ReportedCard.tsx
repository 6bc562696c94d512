import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Stands in the place of a post that I reported. */
export function ReportedCard({ onShow }: { onShow: () => void }) {
  const { c } = useTheme();
  const { hiddenTitle, hiddenMeta, show } = useStrings().community.report;
  return (
    <Card kind="bare" style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.eye, { backgroundColor: c.gold.tint }]}>
          <KitIcon name="eye" size={20} color={c.gold.ink} />
        </View>
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{hiddenTitle}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{hiddenMeta}</Text>
        </View>
      </View>
      <View style={styles.foot}>
        <Button title={show} variant="mini" miniTone="w" full={false} onPress={onShow} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, gap: 12, marginHorizontal: 14, marginBottom: 12, maxWidth: 520 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  eye: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 2 },
  foot: { alignItems: 'center' },
});
