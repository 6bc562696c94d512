import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { sliderSteps } from '@/kit/choices/sliderSteps';
import { tap } from '@/kit/feedback';
import { shareOf } from '@/kit/figures/shareOf';
import { Text } from '@/kit/text/Text';
import { TEXT_SIZE_STEPS, useTextSize } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

const LAST = TEXT_SIZE_STEPS.length - 1;
const THUMB = 26;
/** The rail ends where the middle of the thumb can stand. */
const INSET = THUMB / 2;
const STOP = 6;

/** The step nearest to a touch. */
export const stepAt = (x: number, width: number) =>
  Math.round(shareOf((x - INSET) / (width - 2 * INSET)) * LAST);

/** Five sizes on a rail; the app follows while the finger moves. */
export function TextSizeSlider() {
  const { c } = useTheme();
  const { appearance } = useStrings().shell;
  const step = useTextSize((size) => size.step);
  const setStep = useTextSize((size) => size.setStep);
  const track = useRef({ left: 0, width: 1 });
  const go = (to: number) => {
    const next = Math.min(LAST, Math.max(0, to));
    if (next === useTextSize.getState().step) return;
    tap();
    setStep(next);
  };
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    go(stepAt(nativeEvent.pageX - track.current.left, track.current.width));
  const at = (place: number) => `${(100 * place) / LAST}%` as const;
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.end}>
        <Text style={[typeStyle('metaSm'), { fontFamily: font.rn.bold }]}>A</Text>
      </View>
      <View
        {...sliderSteps((by) => go(useTextSize.getState().step + by))}
        aria-label={appearance.textSize}
        aria-valuemin={1}
        aria-valuemax={LAST + 1}
        aria-valuenow={step + 1}
        onLayout={({ nativeEvent }) => (track.current.width = nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          track.current.left = event.nativeEvent.pageX - event.nativeEvent.locationX;
          follow(event);
          // Keeps the page from scrolling under the finger.
          return true;
        }}
        onResponderMove={follow}
        style={styles.track}
      >
        <View style={[styles.rail, { backgroundColor: c.track }]}>
          <View style={[styles.fill, { width: at(step), backgroundColor: c.primarySolid }]} />
          {TEXT_SIZE_STEPS.map((factor, place) => (
            <View
              key={factor}
              style={[
                styles.stop,
                { left: at(place), backgroundColor: place <= step ? c.primarySolid : c.ink3 },
              ]}
            />
          ))}
          <View style={[styles.thumb, { left: at(step), borderColor: c.primarySolid }]} />
        </View>
      </View>
      <View aria-hidden style={styles.end}>
        <Text style={[typeStyle('title'), { fontFamily: font.rn.extrabold }]}>A</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  end: { width: 24, alignItems: 'center' },
  track: { flex: 1, height: 40, cursor: 'pointer', userSelect: 'none' },
  rail: {
    position: 'absolute',
    top: 18,
    left: INSET,
    right: INSET,
    height: 4,
    borderRadius: 2,
    pointerEvents: 'none',
  },
  fill: { height: 4, borderRadius: 2 },
  stop: {
    position: 'absolute',
    top: -1,
    width: STOP,
    height: STOP,
    marginLeft: -STOP / 2,
    borderRadius: STOP / 2,
  },
  thumb: {
    position: 'absolute',
    top: 7 - 18,
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderRadius: THUMB / 2,
    borderWidth: 2,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 6px rgba(13,17,28,0.22)',
  },
});
