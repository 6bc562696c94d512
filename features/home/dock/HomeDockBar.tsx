import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { GlowFloor } from '@/shell/ground/floors';

import { DOCK_HEIGHT, NOT_MEASURED } from './dockAfterScroll';
import type { DockConfig } from './useHomeDock';

const OUT_OF_SIGHT = -2000;
const NEVER = 1e9;

interface HomeDockBarProps {
  cfg: DockConfig | null;
  y: Animated.Value;
  rowY: Animated.Value;
  inner?: StyleProp<ViewStyle>;
}

/** Lies over the page once that has been scrolled past the dock row. */
export function HomeDockBar({ cfg, y, rowY, inner }: HomeDockBarProps) {
  const { c, isDark } = useTheme();
  const words = useStrings().shell.five;
  if (!cfg) return null;
  const docksAt = rowY.interpolate({ inputRange: [NOT_MEASURED, 0, 1], outputRange: [NEVER, 0, 1] });
  const translateY = Animated.subtract(y, docksAt).interpolate({
    inputRange: [0, 0.01],
    outputRange: [OUT_OF_SIGHT, 0],
    extrapolate: 'clamp',
  });
  const boxShadow = `0 8px 16px -10px ${isDark ? 'rgba(0,0,0,0.6)' : 'rgba(15,22,40,0.25)'}`;
  return (
    <Animated.View style={[styles.bar, { boxShadow, transform: [{ translateY }] }]}>
      <GlowFloor />
      <View style={inner}>
        <View style={styles.row}>
          <Text numberOfLines={1} style={[styles.title, { color: c.ink }]}>
            {words.today}
          </Text>
          {cfg.top}
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 5, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: DOCK_HEIGHT },
  title: { ...typeStyle('title'), fontFamily: font.rn.extrabold, flex: 1 },
});
