/*
 * Draws a white briefcase on an orange gradient tile, which is round or a rounded square as the
 * SquareTiles context says.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { SquareTiles } from '@/kit/icons/KindCircle';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';

const SIZE = 52;
const ORANGE = ['#FF8A5C', '#E8481C'];

/** Stands for a creator's work with brands. */
export function BrandMark() {
  // Half of 52 gives 26, a full circle. The gradient takes the same radius as the box, so their
  // corners match.
  const radius = use(SquareTiles) ? 12 : SIZE / 2;
  return (
    <View style={[styles.mark, { borderRadius: radius }]}>
      <Grad colors={ORANGE} angle={135} radius={radius} />
      <KitIcon name="briefcase" size={24} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
});
