/*
 * Draws a count, or a label in its place, in a pill that is never narrower than it is high. A long
 * count is shortened by countLabel, so 120 reads 99+. The muted form changes the ground and the
 * ink together, as white words would be lost on the pale ground.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useCountFill } from './Count';
import { countLabel } from './countLabel';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { fs } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface NewCountProps {
  n?: number;
  big?: boolean;
  muted?: boolean;
  /** Takes the number's place. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** How many new things there are; nothing when there are none. */
export function NewCount({ n, big = false, muted = false, label, style }: NewCountProps) {
  const { c, isDark } = useTheme();
  const full = useCountFill();
  // Zero and undefined both end here, even when a label is given: the label replaces the number
  // but does not make the pill appear. The hooks stay above this return, since they must run in
  // the same order at each render.
  if (!n) return null;
  const quiet = isDark ? c.inset : '#E3E4EB';
  return (
    <View style={[styles.pill, big && styles.big, { backgroundColor: muted ? quiet : full }, style]}>
      <Text numberOfLines={1} style={[styles.text, big && styles.bigText, muted && { color: c.ink2 }]}>
        {label ?? countLabel(n)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 20,
    minWidth: 20,
    paddingHorizontal: 7,
    borderRadius: 10,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  big: { height: 24, minWidth: 24, borderRadius: 12 },
  text: {
    fontFamily: font.rn.bold,
    fontSize: fs.caption,
    lineHeight: 15,
    letterSpacing: 0,
    color: '#FFFFFF',
  },
  bigText: { fontSize: fs.meta, lineHeight: 24 },
});
