/*
 * Draws a short label, with an optional icon before it, on a half-transparent dark capsule.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../../../icons/KitIcon';
import type { KitIconName } from '../../../icons/kitIcons';
import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';

/**
 * Fixed instead of taken from the theme, since the capsule behind it has the same dark tint in
 * light and dark mode.
 */
const white = '#FFFFFF';

/** Words on a picture. */
export const GlassPill = ({ label, icon }: { label: string; icon?: KitIconName }) => (
  <View style={styles.pill}>
    {icon ? <KitIcon name={icon} size="xs" color={white} /> : null}
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  </View>
);

/**
 * The radius of 15 is half the height of 30, which makes the ends fully round. `flex-start` keeps
 * the pill as wide as its content, where a column parent would stretch it.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    height: 30,
    paddingHorizontal: 11,
    borderRadius: 15,
    backgroundColor: 'rgba(20,14,40,0.42)',
  },
  label: { fontFamily: font.rn.bold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0, color: white },
});
