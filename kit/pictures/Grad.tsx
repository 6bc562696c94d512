import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { cssPoints } from '../layout/cssPoints';
import { type GradProps, gradStops } from './gradProps';

type Two<T> = readonly [T, T, ...T[]];

/** A gradient over the whole of its parent. */
export function Grad({ colors, locations, angle = 135, radius, style }: GradProps) {
  const [box, setBox] = useState({ width: 1, height: 1 });
  const stops = gradStops(colors, locations);
  return (
    <LinearGradient
      {...cssPoints(angle, box.width, box.height)}
      colors={stops.colors as Two<string>}
      locations={stops.locations as Two<number> | undefined}
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.width > 0 && layout.height > 0) setBox({ width: layout.width, height: layout.height });
      }}
      style={[StyleSheet.absoluteFill, { pointerEvents: 'none', borderRadius: radius }, style]}
    />
  );
}
