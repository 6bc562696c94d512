/*
 * Draws a progress ring by covering instead of filling. The lowest layer is a whole disc in the
 * primary colour; an SVG over it hides the part not yet reached, and a smaller disc on top leaves
 * just the rim and carries the words. The progress seen is therefore what the cover leaves free,
 * and the order of the layers must stay.
 */
import { StyleSheet, View } from 'react-native';

import { SvgDrawing } from '../icons/SvgDrawing';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';
import { RINGS, ringRest, type RingSize } from './ringRest';
import { shareOf } from './shareOf';

interface RingProgressProps {
  /** From 0 to 1. */
  value: number;
  label?: string;
  size?: RingSize;
  /** Small words above and below the label. */
  top?: string;
  sub?: string;
  accessibilityLabel?: string;
}

/** A ring that fills clockwise from 12 o'clock, with a figure in its middle. */
export function RingProgress({ value, label, size = 64, top, sub, accessibilityLabel }: RingProgressProps) {
  const { c } = useTheme();
  // The inner disc and the label's font size are tied to the outer size. The visible rim is half
  // the difference between `size` and `inner`.
  const { inner, label: fontSize } = RINGS[size];
  // The part still to go, not the part done. Where there is none, the SVG is left out and the
  // whole rim shows the primary colour.
  const rest = ringRest(shareOf(value), size);
  // The track may be see-through: the surface's own colour under it hides the ring's.
  const painted = rest && [c.sheet, c.track].map((ink) => `${rest.shape} stroke="${ink}"/>`).join('');
  // Three lines just fill the disc: they keep their size.
  const scales = !top && !sub;
  // A missing caption gives no empty line, so a label alone sits in the middle of the disc.
  const caption = (text?: string) =>
    text ? (
      <Text numberOfLines={1} allowFontScaling={false} style={[styles.caption, { color: c.meta }]}>
        {text}
      </Text>
    ) : null;
  // With an accessibility label the ring is announced as one image; without it, its texts stay
  // separate for a screen reader.
  return (
    <View
      {...(accessibilityLabel && { accessible: true, role: 'img', 'aria-label': accessibilityLabel })}
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor: c.primary }]}
    >
      {rest ? (
        <View style={StyleSheet.absoluteFill}>
          <SvgDrawing
            document={`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" fill="none" stroke-width="${rest.stroke}">${painted}</svg>`}
            width={size}
            height={size}
          />
        </View>
      ) : null}
      <View
        style={[
          styles.disc,
          { width: inner, height: inner, borderRadius: inner / 2, backgroundColor: c.sheet },
        ]}
      >
        {caption(top)}
        <Text numberOfLines={1} allowFontScaling={scales} style={[styles.label, { fontSize, color: c.ink }]}>
          {label}
        </Text>
        {caption(sub)}
      </View>
    </View>
  );
}

/**
 * One style serves both discs: the outer centres the inner, the inner centres the words, and each
 * cuts off what crosses its round edge.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', flexShrink: 0 },
  label: { fontFamily: font.rn.bold, lineHeight: 18, letterSpacing: 0 },
  caption: { fontFamily: font.rn.semibold, fontSize: fs.tag, lineHeight: lh.tag, letterSpacing: 0 },
});
