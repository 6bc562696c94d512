/*
 * Draws a small icon and a one-line label in capitals, both in the same ink. The ink is the given
 * colour adjusted to the theme, or a theme colour when none is given.
 */
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { ScaledText } from '@/kit/text/ScaledText';
import { mix } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

import { V8 } from '../../kit/V8';

interface KindLabelProps {
  icon: IconName;
  label?: string | null;
  color?: string;
  /** On a dark ground: the colour is taken as it is. */
  light?: boolean;
}

export function KindLabel({ icon, label, color, light = false }: KindLabelProps) {
  const { c, isDark } = useTheme();
  // The colour is mixed with white on a dark theme and with black on a light one, to set it off
  // from the ground.
  const readable = color && (isDark ? mix(color, '#FFFFFF', 0.4) : mix(color, '#000000', 0.3));
  // The two cases fall back differently: c.primary on a dark ground, c.primaryStrong elsewhere.
  const ink = light ? (color ?? c.primary) : (readable ?? c.primaryStrong);
  return (
    <View style={styles.row}>
      <Icon name={icon} size={13} color={ink} />
      <ScaledText numberOfLines={1} style={[V8.kick, styles.word, { color: ink }]}>
        {label?.toUpperCase()}
      </ScaledText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  word: { flexShrink: 1 },
});
