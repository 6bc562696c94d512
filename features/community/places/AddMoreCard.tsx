import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { BuySection } from '@/features/hub/buy/BuySection';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { byCode } from '@/strings/byCode';

function Place({ section }: { section: BuySection }) {
  const { c } = useTheme();
  const { addHints } = useStrings().community.buy;
  const { key, label, icon, line, add, open } = section;
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={label}
      onPress={add ?? open}
      style={[styles.place, { backgroundColor: c.inset }]}
    >
      <KitIcon name={icon} size={20} color={c.primary} />
      <Text numberOfLines={1} style={[styles.label, { color: c.ink }]}>
        {label}
      </Text>
      <Text numberOfLines={2} style={[typeStyle('metaSm'), { color: c.meta }]}>
        {byCode(addHints, key) ?? line}
      </Text>
    </Press>
  );
}

interface AddMoreCardProps {
  sections: readonly BuySection[];
  communityName: string;
}

/** The places that the creator has not filled yet, in rows of two. */
export function AddMoreCard({ sections, communityName }: AddMoreCardProps) {
  const { c } = useTheme();
  const { buy } = useStrings().community;
  if (sections.length === 0) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={[typeStyle('cardTitle'), { color: c.ink }]}>
          {buy.addMoreTitle(communityName)}
        </Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{buy.addMoreLine}</Text>
      </View>
      <View style={styles.places}>
        {sections.map((section) => (
          <Place key={section.key} section={section} />
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 28 },
  head: { gap: 2 },
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  place: {
    flexGrow: 1,
    flexBasis: '40%',
    minWidth: 0,
    gap: 2,
    padding: 12,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  label: { ...typeStyle('rowTight'), marginTop: 6 },
});
