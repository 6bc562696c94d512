/*
 * Draws the facts of an event as rows inside a compact card: an icon or a given leading element, a
 * title with an optional line below, and room for more at the end. `FactCard` sets the gap between
 * rows, so a row brings no outer margin.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { usePlainIcons } from '@/kit/contexts';
import { AnyIcon, type AnyIconName } from '@/kit/icons/AnyIcon';
import { Text } from '@/kit/text/Text';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

interface FactRowProps {
  icon: AnyIconName;
  /** In place of the icon. */
  leading?: ReactNode;
  title: string;
  meta?: string | null;
  trailing?: ReactNode;
  children?: ReactNode;
}

function FactIcon({ icon }: { icon: AnyIconName }) {
  const { c, isDark } = useTheme();
  // The hook runs on each render, as nothing returns before it; keep it above any early return.
  // Plain icons are drawn without the tinted tile, whose tint is stronger in the dark theme.
  if (usePlainIcons()) return <AnyIcon name={icon} size={20} color={c.primary} />;
  return (
    <View style={[styles.tile, { backgroundColor: rgba(c.primary, isDark ? 0.2 : 0.11) }]}>
      <AnyIcon name={icon} size={19} color={c.primary} />
    </View>
  );
}

/**
 * Only a null or undefined `leading` falls back to the icon. An empty `meta` draws no line.
 */
export const FactRow = ({ icon, leading, title, meta, trailing, children }: FactRowProps) => (
  <View style={styles.row}>
    {leading ?? <FactIcon icon={icon} />}
    <View style={styles.words}>
      <Text variant="rowTitle" weight="bold">
        {title}
      </Text>
      {meta ? <Text variant="m">{meta}</Text> : null}
      {children}
    </View>
    {trailing}
  </View>
);

export const FactCard = ({ children }: { children: ReactNode }) => (
  <Card compact style={styles.card}>
    {children}
  </Card>
);

/**
 * `flex: 1` with `minWidth: 0` lets long words wrap within the row instead of pushing the trailing
 * part out.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 40, height: 40, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 1 },
});
