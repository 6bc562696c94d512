import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '@/kit/text/Text';
import { fs } from '@/kit/theme/typeSizes';

const STAY_MS = 7000;

const SPOTS: ViewStyle[] = [
  { top: '8%', left: '6%' },
  { top: '8%', right: '6%' },
  { bottom: '12%', left: '6%' },
  { bottom: '12%', right: '6%' },
  { top: '45%', left: '30%' },
];

/** Says whose copy this is. It wanders, so that no cut of the picture is without it. */
export function Watermark({ text, trace }: { text: string; trace: string }) {
  const [spot, setSpot] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSpot((now) => (now + 1) % SPOTS.length), STAY_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <View aria-hidden style={[styles.mark, SPOTS[spot]]}>
      <Text variant="caption" style={[styles.shaded, styles.text]}>
        {text}
      </Text>
      <Text variant="caption" style={[styles.shaded, styles.trace]}>
        {trace}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', alignItems: 'flex-start', pointerEvents: 'none' },
  // White alone is lost on a bright film or a page.
  shaded: {
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 1,
  },
  text: { color: 'rgba(255,255,255,0.55)', fontSize: fs.caption },
  trace: { color: 'rgba(255,255,255,0.35)', fontSize: fs.tag },
});
