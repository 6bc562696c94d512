/*
 * Draws a pill with a word in capitals on the theme's badge colour, either alone or hung over the
 * lower edge of a person's photo. The photo form renders the pill in its small form, which drops
 * the dot, shrinks the text and gains a ring. Measures come from one style sheet, while the ground
 * and the ring take their colours from the theme at render.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Avatar } from '../people/Avatar';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface LiveBadgeProps {
  label: string;
  /** The size that a photo wears. */
  small?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function LiveBadge({ label, small = false, style }: LiveBadgeProps) {
  const { c } = useTheme();
  // A shadow without blur and with a spread of 2 draws a ring outside the pill, which parts it
  // from the photo and takes no room in the layout.
  const ring = small ? `0 0 0 2px ${c.sheet}` : undefined;
  return (
    <View style={[styles.badge, small && styles.small, { backgroundColor: c.badge, boxShadow: ring }, style]}>
      {small ? null : <View style={styles.dot} />}
      <Text numberOfLines={1} style={[styles.label, small && styles.smallLabel]}>
        {label.toUpperCase()}
      </Text>
    </View>
  );
}

interface LivePhotoProps {
  name: string;
  uri?: string | null;
  size?: number;
  label: string;
  /** How far the badge hangs below the photo. */
  hang?: number;
}

/** Someone who is live now. */
export function LivePhoto({ name, uri, size = 44, label, hang = 8 }: LivePhotoProps) {
  // The box is exactly as large as the photo, and the badge is absolute and adds no height. With a
  // hang of 8, the pill of 16 lies half on the photo and half below it, so what surrounds it must
  // leave those 8 free.
  return (
    <View style={{ width: size, height: size }}>
      <Avatar name={name} uri={uri} size={size} shape="disc" />
      <View style={[styles.under, { bottom: -hang }]}>
        <LiveBadge label={label} small />
      </View>
    </View>
  );
}

const white = '#FFFFFF';
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 5,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 7,
  },
  small: { height: 16, paddingHorizontal: 6, borderRadius: 8, gap: 0 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: white },
  label: {
    fontFamily: font.rn.extrabold,
    fontSize: fs.caption,
    lineHeight: lh.caption,
    letterSpacing: 0.66,
    color: white,
  },
  smallLabel: { fontFamily: font.rn.bold, fontSize: fs.tag, lineHeight: 16, letterSpacing: 0 },
  // Wider than the photo, so that a longer word stays centred under it.
  under: { position: 'absolute', left: -40, right: -40, flexDirection: 'row', justifyContent: 'center' },
});
