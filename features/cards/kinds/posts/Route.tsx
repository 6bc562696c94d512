import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Grad } from '@/kit/pictures/Grad';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

const HEIGHT = 104;
const RING = 14;

// A dashed border on one side alone is not drawn on every phone.
const dashes = (colour: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg"><line x1="0" y1="1" x2="100%" y2="1" stroke="${colour}" stroke-width="2" stroke-dasharray="5 4"/></svg>`;

/** Stops along a dashed line, their names above and below it in turn. */
export function Route({ stops }: { stops: readonly string[] }) {
  const { c } = useTheme();
  const { tint, solid } = useChatColours();
  return (
    <View style={styles.band}>
      <Grad colors={[tint, c.sheet]} angle={180} />
      <View aria-hidden style={styles.line}>
        <SvgDrawing document={dashes(solid)} width="100%" height={2} />
      </View>
      {stops.map((stop, at) => (
        <View key={stop} style={styles.stop}>
          <View style={[styles.ring, { borderColor: solid, backgroundColor: c.sheet }]} />
          <View
            style={[
              styles.name,
              at % 2 ? styles.below : styles.above,
              at > 0 && at < stops.length - 1 ? styles.inner : styles.outer,
            ]}
          >
            <ScaledText numberOfLines={1} style={[typeStyle('chip'), { color: c.ink }]}>
              {stop}
            </ScaledText>
          </View>
        </View>
      ))}
    </View>
  );
}

const OFF_LINE = (HEIGHT + RING) / 2 + 5;
const styles = StyleSheet.create({
  band: { height: HEIGHT, flexDirection: 'row', paddingHorizontal: 12, overflow: 'hidden' },
  line: { position: 'absolute', top: 51, left: 24, right: 24 },
  stop: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { width: RING, height: RING, borderRadius: RING / 2, borderWidth: 3 },
  name: { position: 'absolute', flexDirection: 'row', justifyContent: 'center' },
  above: { bottom: OFF_LINE },
  below: { top: OFF_LINE },
  // The neighbours' names stand on the other side of the line, so a name may reach over its share.
  inner: { left: '-30%', right: '-30%' },
  outer: { left: -9, right: -9 },
});
