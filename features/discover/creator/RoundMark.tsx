/*
 * Gives rows a round mark whose icon and disc colour the caller picks, while the icon's size and
 * white stay fixed.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';

/** A white icon on a disc. */
export const RoundMark = ({ icon, color }: { icon: KitIconName; color: string }) => (
  <View style={[styles.mark, { backgroundColor: color }]}>
    <KitIcon name={icon} size={22} color="#FFFFFF" />
  </View>
);

/**
 * The radius is half of the width and height; change all three together or the disc is no longer
 * round.
 */
const styles = StyleSheet.create({
  mark: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
