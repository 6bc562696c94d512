import { StyleSheet, View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Text } from '@/kit/text/Text';

/** A ring that fills from twelve o'clock on, as an SVG document. */
export function ringDocument(pct: number, size: number) {
  const radius = (size - 4) / 2;
  const around = 2 * Math.PI * radius;
  const filled = (around * Math.min(100, Math.max(0, pct))) / 100;
  const middle = size / 2;
  const circle = `<circle cx="${middle}" cy="${middle}" r="${radius}" fill="none" stroke-width="3"`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">` +
    `${circle} stroke="rgba(255,255,255,0.35)"/>` +
    (filled
      ? `${circle} stroke="#FFFFFF" stroke-linecap="round" stroke-dasharray="${filled} ${around}" ` +
        `transform="rotate(-90 ${middle} ${middle})"/>`
      : '') +
    '</svg>'
  );
}

/** How far an upload has got, over its tile. */
export const UploadRing = ({ pct, size = 34 }: { pct: number; size?: number }) => (
  <View
    role="progressbar"
    aria-valuenow={pct}
    aria-valuemin={0}
    aria-valuemax={100}
    style={[StyleSheet.absoluteFill, styles.over]}
  >
    <View style={[styles.ring, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <SvgDrawing document={ringDocument(pct, size)} width={size} height={size} />
      </View>
      <Text weight="bold" allowFontScaling={false} style={styles.figure}>
        {pct}%
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  over: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.35)',
    pointerEvents: 'none',
  },
  ring: { alignItems: 'center', justifyContent: 'center' },
  figure: { fontSize: 10, lineHeight: 13, color: '#FFFFFF' },
});
