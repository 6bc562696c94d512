import { StyleSheet, View, type ViewStyle } from 'react-native';

import { type GradProps, gradStops } from './gradProps';

/** A gradient over the whole of its parent. A browser turns the angle into points by itself. */
export function Grad({ colors, locations, angle = 135, radius, style }: GradProps) {
  const stops = gradStops(colors, locations);
  const list = stops.colors.map((color, at) => {
    const location = stops.locations?.[at];
    return location === undefined ? color : `${color} ${location * 100}%`;
  });
  const image = { backgroundImage: `linear-gradient(${angle}deg, ${list.join(', ')})` } as ViewStyle;
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none', borderRadius: radius }, image, style]} />
  );
}
