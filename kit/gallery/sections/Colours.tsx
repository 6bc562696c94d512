/*
 * Shows the theme's palette as labelled swatches, so a change of hue can be judged at a glance.
 * The name lists pick keys out of the palette, grouped by the shape of the value behind them: a
 * single colour, a tint with its ink, or a list of stops. Samples reads the palette from the theme
 * and draws the groups, handing it to Words together with the ground to write on.
 */
import { View } from 'react-native';

import { Text } from '../../text/Text';
import type { Palette } from '../../theme/palette';
import { useTheme } from '../../theme/useTheme';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';

const inks = [
  'ink',
  'ink2',
  'ink3',
  'meta',
  'primary',
  'primaryStrong',
  'accentInk',
  'danger',
  'success',
  'warning',
  'happeningInk',
] as const;
/**
 * Single colours used as backgrounds. Being literal keys, they let c[name] type-check as one
 * colour; a palette entry of another shape belongs in one of the lists below.
 */
const fills = ['sheet', 'canvas', 'inset', 'surface', 'surfaceMuted', 'track', 'primarySoft', 'sel'] as const;
const ramps = ['button', 'select', 'money', 'gradient'] as const;
/**
 * Entries that carry two colours, a tint for the box and an ink for the word on it, so both are
 * read from the same name.
 */
const pairs = ['gold', 'mint', 'red', 'yours'] as const;

/**
 * Writes the eleven inks on one ground. The ground arrives as a colour value, not as a palette
 * key.
 */
function Words({ c, ground }: { c: Palette; ground: string }) {
  return (
    <View
      style={{
        backgroundColor: ground,
        borderRadius: 16,
        padding: 16,
        flexDirection: 'row',
        flexWrap: 'wrap',
        gap: 12,
      }}
    >
      {inks.map((name) => (
        <Text key={name} variant="label" style={{ color: c[name] }}>
          {name}
        </Text>
      ))}
    </View>
  );
}

function Samples() {
  const { c, hue } = useTheme();
  // Comes first in the style arrays below, so what follows it can add to it or override it.
  const box = { borderRadius: 14, padding: 12, minWidth: 96 };
  return (
    <>
      <Sample label={`Words, ${hue}`}>
        <Words c={c} ground={c.sheet} />
        <Words c={c} ground={c.inset} />
        <Words c={c} ground={c.canvas} />
      </Sample>
      <Sample label="Fills">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {fills.map((name) => (
            <View key={name} style={[box, { backgroundColor: c[name], borderWidth: 1, borderColor: c.line }]}>
              <Text variant="label">{name}</Text>
            </View>
          ))}
          {pairs.map((name) => (
            <View key={name} style={[box, { backgroundColor: c[name].tint }]}>
              <Text variant="label" style={{ color: c[name].ink }}>
                {name}
              </Text>
            </View>
          ))}
          {ramps.map((name) => (
            <View key={name} style={[box, { flexDirection: 'row', gap: 4, backgroundColor: c[name][0] }]}>
              {c[name].map((stop) => (
                <View key={stop} style={{ backgroundColor: stop, borderRadius: 8, padding: 6 }}>
                  <Text variant="label" style={{ color: '#FFFFFF' }}>
                    {name}
                  </Text>
                </View>
              ))}
            </View>
          ))}
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Colours', Samples };
