import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Press } from '../press/Press';
import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { rgba } from '../theme/colour';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

interface TintTileProps {
  ink?: string;
  /** The colour that the tile is washed with, where that is not the ink. */
  tint?: string;
  icon?: ReactNode;
  label: string;
  sub?: string;
  onPress: () => void;
}

/** Tiles in a row that wraps, two side by side. */
export const tintGrid = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const satisfies ViewStyle;

/** Something to choose, in a wash of its own colour. */
export function TintTile({ ink, tint, icon, label, sub, onPress }: TintTileProps) {
  const { c, isDark } = useTheme();
  const base = tint ?? ink ?? c.primary;
  const ground = base.startsWith('#') ? rgba(base, isDark ? 0.22 : 0.12) : base;
  return (
    <Press
      role="button"
      feel="wide"
      aria-label={sub ? `${label}, ${sub}` : label}
      onPress={onPress}
      style={[styles.tile, sub ? styles.tall : styles.short, { backgroundColor: ground }]}
    >
      {icon}
      <View style={styles.words}>
        {sub ? (
          <>
            <Text numberOfLines={2} style={[styles.label, { color: c.ink }]}>
              {label}
            </Text>
            <Text style={[styles.sub, { color: c.meta }]}>{sub}</Text>
          </>
        ) : (
          <FitText style={[styles.label, { color: c.ink }]}>{label}</FitText>
        )}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '47%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderCurve: 'continuous',
  },
  short: { height: 52, borderRadius: 14 },
  tall: { borderRadius: 16, paddingVertical: 12, paddingHorizontal: 16 },
  words: { flex: 1, minWidth: 0 },
  label: { ...typeStyle('name'), fontFamily: font.rn.semibold },
  sub: { ...typeStyle('metaTight'), marginTop: 2 },
});
