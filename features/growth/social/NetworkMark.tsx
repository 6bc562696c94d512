/*
 * Draws a social network's mark centred in a round, tinted tile that follows the light or dark
 * mode.
 */
import { View } from 'react-native';

import { FontMark } from '@/kit/marks/FontMark';
import { TILE_TONES } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

import { networkOf } from './networks';

/** A network's mark in a round tile. */
export function NetworkMark({ provider, size = 40 }: { provider: string; size?: number }) {
  const { mode } = useTheme();
  const { tint, ink } = TILE_TONES[mode].blue;
  // Everything scales with size: 40 gives a radius of 20 and a mark of 21, rounded from 20.8. An
  // unknown provider gets the web mark.
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: tint,
        alignItems: 'center',
        justifyContent: 'center',
        flexShrink: 0,
      }}
    >
      <FontMark name={networkOf(provider)?.mark ?? 'web'} size={Math.round(size * 0.52)} color={ink} />
    </View>
  );
}
