import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { countLabel } from './countLabel';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { fs } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

export const useCountFill = () => useTheme().c.primarySolid;

interface PillLook {
  color?: string;
  size?: 'md' | 'sm' | 'xs';
}

/** How many new things there are. */
export const Count = ({ n, ...look }: PillLook & { n: number }) => (
  <CountPill text={countLabel(n)} {...look} />
);

/** A count that is written already. */
export function CountPill({ text, color, size = 'md' }: PillLook & { text: string }) {
  const fill = useCountFill();
  return (
    <View style={[styles.pill, styles[size], { backgroundColor: color ?? fill }]}>
      <Text numberOfLines={1} style={[styles.label, size !== 'md' && styles.smallLabel]}>
        {text}
      </Text>
    </View>
  );
}

/** The same on the corner of an icon. */
export function CountBadge({ n, most, style }: { n: number; most?: number; style?: StyleProp<ViewStyle> }) {
  const { c } = useTheme();
  const ring = { backgroundColor: c.primarySolid, boxShadow: `0 0 0 2px ${c.canvas}` };
  return (
    <View style={[styles.pill, styles.badge, ring, style]}>
      <Text numberOfLines={1} style={styles.badgeLabel}>
        {countLabel(n, most)}
      </Text>
    </View>
  );
}

const white = '#FFFFFF';
const styles = StyleSheet.create({
  pill: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
  md: { minWidth: 22, height: 22, paddingHorizontal: 7, borderRadius: 11 },
  sm: { minWidth: 20, height: 20, paddingHorizontal: 6, borderRadius: 10 },
  xs: { minWidth: 19, height: 19, paddingHorizontal: 5, borderRadius: 9.5 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -5,
    minWidth: 19,
    height: 19,
    paddingHorizontal: 5,
    borderRadius: 10,
  },
  label: { ...typeStyle('count'), color: white },
  smallLabel: { fontSize: fs.caption, lineHeight: 15 },
  badgeLabel: { ...typeStyle('badge'), color: white },
});
