/*
 * Draws a small icon centred on a rounded square. The caller gives both the icon's colour and the
 * tint behind it, so nothing here reads the theme.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';

interface BannerMarkProps {
  icon: KitIconName;
  color: string;
  tint: string;
}

/** The mark that leads a banner. */
export const BannerMark = ({ icon, color, tint }: BannerMarkProps) => (
  <View style={[styles.tile, { backgroundColor: tint }]}>
    <KitIcon name={icon} size="xs" color={color} />
  </View>
);

const styles = StyleSheet.create({
  tile: { width: 30, height: 30, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
});
