import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';

import { useCoverTint } from './useCoverTint';

/** The foot of a cover, where it turns into the page. */
export function CoverFoot() {
  const tint = useCoverTint();
  return (
    <View style={[styles.fade, { bottom: 0, height: 70 }]}>
      <Grad colors={[`${tint}00`, tint]} angle={180} />
    </View>
  );
}

/** What is left of a cover's colour below it. */
export function CoverGlow({ top }: { top: number }) {
  const tint = useCoverTint();
  return (
    <View style={[styles.fade, { top, height: 300 }]}>
      <Grad colors={[tint, `${tint}00`]} angle={180} />
    </View>
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});
