import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { shareOf } from '@/kit/figures/shareOf';
import { lengthText } from '@/media/show/lengthText';

interface ScrubberProps {
  at: number;
  length: number;
  onSeek: (at: number) => void;
}

/** The line along a film. It seeks when the finger lifts: on a weak network every seek costs a wait. */
export function Scrubber({ at, length, onSeek }: ScrubberProps) {
  const { media } = useStrings().lesson;
  const [dragged, setDragged] = useState<number | null>(null);
  const line = useRef({ left: 0, width: 1 });
  const shareAt = ({ nativeEvent }: GestureResponderEvent) =>
    shareOf((nativeEvent.pageX - line.current.left) / line.current.width);
  const width = `${100 * (dragged ?? shareOf(at / length))}%` as const;
  return (
    <View
      role="progressbar"
      aria-label={media.position}
      aria-valuemin={0}
      aria-valuemax={Math.round(length)}
      aria-valuenow={Math.round(at)}
      aria-valuetext={lengthText(at)}
      style={styles.reach}
      onLayout={({ nativeEvent }) => (line.current.width = nativeEvent.layout.width)}
      onStartShouldSetResponder={() => length > 0}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        line.current.left = event.nativeEvent.pageX - event.nativeEvent.locationX;
        setDragged(shareAt(event));
        // Keeps the page from scrolling under the finger.
        return true;
      }}
      onResponderMove={(event) => setDragged(shareAt(event))}
      onResponderTerminate={() => setDragged(null)}
      onResponderRelease={(event) => {
        onSeek(shareAt(event) * length);
        setDragged(null);
      }}
    >
      <View style={styles.track}>
        <View style={[styles.played, { width }]} />
        <View style={styles.knob} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  reach: { flex: 1, height: 44, justifyContent: 'center', cursor: 'pointer' },
  track: {
    height: 4,
    borderRadius: 2,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'rgba(255,255,255,0.35)',
    pointerEvents: 'none',
  },
  played: { height: 4, borderRadius: 2, backgroundColor: '#FFFFFF' },
  knob: { width: 12, height: 12, marginHorizontal: -6, borderRadius: 6, backgroundColor: '#FFFFFF' },
});
