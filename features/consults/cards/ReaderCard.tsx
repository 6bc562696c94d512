import { StyleSheet, View } from 'react-native';

import type { ConsultSettings } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

type Offer = Pick<ConsultSettings, 'creator' | 'headline' | 'onlineNow' | 'stats'>;

/** Who answers, whether they are there, and what others say. */
export function ReaderCard({ s }: { s: Offer }) {
  const { c } = useTheme();
  const { consult } = useStrings();
  const { creator, headline, onlineNow, stats } = s;
  return (
    <Card style={{ gap: 16 }}>
      <View style={styles.who}>
        <View>
          <CreatorAvatar name={creator.name} uri={publicAssetUrl(creator.avatarKey)} size={60} />
          {onlineNow ? (
            <View style={[styles.dot, { backgroundColor: c.success, borderColor: c.sheet }]} />
          ) : null}
        </View>
        <View style={styles.words}>
          <Text role="heading" numberOfLines={1} style={[typeStyle('heading'), { color: c.ink }]}>
            {creator.name}
          </Text>
          {headline ? (
            <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
              {headline}
            </Text>
          ) : null}
          <Text style={[typeStyle('type'), { color: onlineNow ? c.mint.ink : c.meta }]}>
            {onlineNow ? consult.onlineNow : consult.offline}
          </Text>
        </View>
      </View>
      <MiniStats
        stats={[
          { value: stats.rating === null ? consult.newHere : `${stats.rating} ★`, label: consult.rating },
          { value: String(stats.consults), label: consult.consults },
          {
            value: stats.waitMinutes ? consult.waitAbout(stats.waitMinutes) : consult.waitNone,
            label: consult.wait,
          },
        ]}
      />
    </Card>
  );
}

interface MiniStatsProps {
  stats: readonly { value: string; label: string }[];
  size?: number;
  /** Colours of the values, by their place. */
  tones?: readonly (string | undefined)[];
}

/** A few small figures side by side. */
export function MiniStats({ stats, size = 16, tones = [] }: MiniStatsProps) {
  const { c } = useTheme();
  return (
    <View style={styles.stats}>
      {stats.map(({ value, label }, at) => (
        <View key={label} style={[styles.stat, at > 0 && styles.next]}>
          <Text
            numberOfLines={1}
            style={[styles.value, { fontSize: size, lineHeight: size + 5, color: tones[at] ?? c.ink }]}
          >
            {value}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  who: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  dot: {
    position: 'absolute',
    right: -1,
    bottom: -1,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 3,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  stats: { flexDirection: 'row' },
  stat: { flex: 1, minWidth: 0 },
  next: { paddingLeft: 12 },
  value: { fontFamily: font.rn.bold, letterSpacing: 0, fontVariant: ['tabular-nums'] },
});
