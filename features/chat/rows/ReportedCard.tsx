/*
 * Draws a card in place of a reported post, with a button that hands the wish to see it back to
 * the row. The card hides nothing by itself: GroupRow chooses it over the post. Its second line
 * depends on the state of my reports, which the card looks up by the post's id.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { myReportsQuery } from '@/core/queries/reports';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Stands in the place of a post that I reported. */
export function ReportedCard({ postId, onShow }: { postId: string; onShow: () => void }) {
  const { c } = useTheme();
  const { hiddenTitle, hiddenMeta, keptMeta, show } = useStrings().community.report;
  // Until the reports have loaded the list is empty, so the card shows keptMeta at first. Data
  // younger than a minute is not fetched again when another card mounts.
  const { data: reports = [] } = useQuery({ ...myReportsQuery(), staleTime: 60_000 });
  // One open report on this post is enough. If all of them are handled, or none is found, the text
  // is keptMeta.
  const isWaiting = reports.some(({ targetId, handled }) => targetId === postId && !handled);
  return (
    <Card kind="bare" style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.eye, { backgroundColor: c.gold.tint }]}>
          <KitIcon name="eye" size={20} color={c.gold.ink} />
        </View>
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{hiddenTitle}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{isWaiting ? hiddenMeta : keptMeta}</Text>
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
