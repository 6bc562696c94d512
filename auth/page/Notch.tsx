/*
 * Draws a square tab in the page's colour over the panel's top left corner, with an icon in it and
 * the wordmark beside it. Two small drawings in the same colour round the inner angles where the
 * tab meets the panel. Everything is placed absolutely from the constants below and lets touches
 * through, so it takes no room in the layout around it.
 */
import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { Wordmark } from '@/shell/Wordmark';

const TAB = 76;
const FILLET = 22;
/**
 * The tab has no padding, so the icon fills its top left corner and leaves 76 - 52 = 24 of page
 * colour on its right and below.
 */
const ICON = 52;

/** The corner outside a quarter of a circle. */
const fillet = (page: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${FILLET} ${FILLET}">` +
  `<path fill="${page}" d="M0 0H${FILLET}A${FILLET} ${FILLET} 0 0 0 0 ${FILLET}Z"/></svg>`;

/** Cuts a tab of the page into the panel's corner, which holds the app's icon. */
export function Notch({ page }: { page: string }) {
  // One drawing serves both angles unturned: right of the tab and under it, the filled corner has
  // to point to the top left.
  const corner = <SvgDrawing document={fillet(page)} width={FILLET} height={FILLET} />;
  return (
    <View style={styles.place}>
      <View style={[styles.tab, { backgroundColor: page }]}>
        <View aria-hidden style={styles.icon}>
          <Grad colors={['#7FB0FF', '#3B6FE8', '#2A4FB8']} locations={[0, 0.55, 1]} angle={144} />
          <ScaledText allowFontScaling={false} style={styles.letters}>
            zm
          </ScaledText>
        </View>
      </View>
      <View style={[styles.fillet, { left: TAB }]}>{corner}</View>
      <View style={[styles.fillet, { top: TAB }]}>{corner}</View>
      <Wordmark height={28} light style={styles.name} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 16, left: 16, pointerEvents: 'none' },
  tab: { width: TAB, height: TAB, borderBottomRightRadius: 28, borderCurve: 'continuous' },
  icon: {
    width: ICON,
    height: ICON,
    borderRadius: 16,
    borderCurve: 'continuous',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  letters: {
    color: '#FFFFFF',
    fontFamily: font.rn.extrabold,
    fontSize: 22,
    lineHeight: 28,
    letterSpacing: -0.8,
  },
  fillet: { position: 'absolute', top: 0, left: 0 },
  name: { position: 'absolute', left: TAB + 20, top: 20 },
});
