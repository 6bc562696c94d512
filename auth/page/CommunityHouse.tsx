import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { Grad } from '@/kit/pictures/Grad';
import { Icon } from '@/kit/icons/Icon';
import { nativeDriver } from '@/kit/motion/nativeDriver';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { NICHE_HUE, NICHE_ICON } from '@/kit/cards/nicheMaps';
import { mix } from '@/kit/theme/colour';
import { hues } from '@/kit/theme/hues';

/** One community a tile, roof to door. */
const ROWS: readonly (readonly (NicheKey | 'door')[])[] = [
  ['music_dance'],
  ['cooking', 'languages', 'fitness'],
  ['exam_prep', 'travel', 'beauty', 'coding_skills', 'trading_finance'],
  ['sports', 'arts_crafts', 'wellness', 'gaming', 'careers'],
  ['parenting_kids', 'ai_tools', 'door', 'lifestyle_fashion', 'health_nutrition'],
];

/** Builds itself from the ground up, once. */
export function CommunityHouse({ tile = 44 }: { tile?: number }) {
  const [built] = useState(() => new Animated.Value(prefersReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (prefersReducedMotion()) return undefined;
    const build = Animated.timing(built, {
      toValue: 1,
      duration: 900,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    build.start();
    return () => build.stop();
  }, [built]);
  const gap = Math.round(tile * 0.16);
  return (
    <View aria-hidden style={[styles.house, { gap }]}>
      {ROWS.map((row, at) => {
        const start = (ROWS.length - 1 - at) * 0.13;
        const range = { inputRange: [start, start + 0.45], extrapolate: 'clamp' as const };
        const opacity = built.interpolate({ ...range, outputRange: [0, 1] });
        const translateY = built.interpolate({ ...range, outputRange: [-tile * 0.5, 0] });
        return (
          <Animated.View key={row[0]} style={[styles.row, { gap, opacity, transform: [{ translateY }] }]}>
            {row.map((kind) => (
              <Tile key={kind} kind={kind} size={tile} />
            ))}
          </Animated.View>
        );
      })}
    </View>
  );
}

function Tile({ kind, size }: { kind: NicheKey | 'door'; size: number }) {
  const radius = Math.round(size * 0.3);
  const box = { width: size, height: size, borderRadius: radius };
  if (kind === 'door') {
    const arch = { borderTopLeftRadius: size / 2, borderTopRightRadius: size / 2 };
    const knob = Math.max(4, Math.round(size * 0.1));
    return (
      <View style={[styles.tile, box, arch]}>
        <Grad colors={['#FFD166', '#FFA51F']} angle={180} />
        <View style={[styles.knob, { width: knob, height: knob, right: size * 0.2, top: size * 0.56 }]} />
      </View>
    );
  }
  const { primary } = hues[NICHE_HUE[kind]];
  return (
    <View style={[styles.tile, box]}>
      <Grad colors={[mix(primary, '#FFFFFF', 0.16), primary]} angle={180} />
      <Icon name={NICHE_ICON[kind]} size={Math.round(size * 0.54)} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  house: { alignItems: 'center', alignSelf: 'flex-start' },
  row: { flexDirection: 'row' },
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderCurve: 'continuous' },
  knob: { position: 'absolute', borderRadius: 9, backgroundColor: '#8A4B00' },
});
