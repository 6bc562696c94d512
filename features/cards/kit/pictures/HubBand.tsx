/*
 * Draws the coloured stripes of a card and a small paper motif to lay in them. HubBand takes its
 * gradient from the community's colour and HubBanner from a fixed tone, while both share one row
 * style and the same capital-letter label. Parts that are null or empty are left out, and children
 * come last in the row, so they are painted over what precedes them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';

import { HUB_PAD } from '../../frame/pads';
import { useHubGradient } from './useHubGradient';

const WHITE = '#FFFFFF';

/**
 * Takes the free width of the row and is cut to one line, so a long text doesn't push its
 * neighbours out of the stripe.
 */
const Word = ({ text }: { text: string }) => (
  <ScaledText numberOfLines={1} style={[typeStyle('row'), styles.word]}>
    {text.toUpperCase()}
  </ScaledText>
);

interface BandProps {
  icon?: KitIconName;
  /**
   * HubBand falls back to 60. HubBanner has no fallback, so without a height its stripe grows with
   * its content and padding.
   */
  height?: number;
  children?: ReactNode;
}

interface HubBandProps extends BandProps {
  word?: string | null;
  chip?: string | null;
}

/** A stripe in the community's colours. */
export function HubBand({ icon, word, chip, height = 60, children }: HubBandProps) {
  // The gradient is drawn before the icon and words, since later siblings are painted over earlier
  // ones.
  const colors = useHubGradient();
  return (
    <View style={[styles.band, { height }]}>
      <Grad colors={colors} angle={135} />
      {icon ? <KitIcon name={icon} size={26} color={WHITE} cut="none" /> : null}
      {word ? <Word text={word} /> : null}
      {chip ? (
        <View style={styles.chip}>
          <ScaledText numberOfLines={1} style={[typeStyle('mini'), { color: WHITE }]}>
            {chip}
          </ScaledText>
        </View>
      ) : null}
      {children}
    </View>
  );
}

/** A stripe in colours of its own. */
export const HubBanner = ({
  tone,
  icon,
  label,
  height,
  children,
}: BandProps & { tone: TileTone; label?: string | null }) => (
  <View style={[styles.band, { height }]}>
    <Grad colors={ART_GRADIENTS[tone]} angle={135} />
    {icon ? <KitIcon name={icon} size="s" color={WHITE} cut="none" /> : null}
    {label ? <Word text={label} /> : null}
    {children}
  </View>
);

/**
 * Widths of the text lines, as shares of the sheet's inner width: 84 less 12 of padding on both
 * sides leaves 60, so 52% is about 31. The first line takes the community's colour and the others
 * are grey.
 */
const LINES = ['52%', '100%', '88%', '100%', '70%'] as const;

/** Three sheets of a report, for a band. */
export function HubPages() {
  // The two tilted sheets come first so that the upright one covers them. The whole is positioned
  // absolutely and takes no room in the row; it reaches 20 + 110 = 130 down, and a lower band cuts
  // it off.
  const { solid } = useChatColours();
  return (
    <View aria-hidden style={styles.pages}>
      <View style={[styles.page, styles.left]} />
      <View style={[styles.page, styles.right]} />
      <View style={styles.page}>
        {LINES.map((width, at) => (
          <View key={at} style={[styles.line, { width, backgroundColor: at ? '#D9DCE6' : solid }]} />
        ))}
      </View>
    </View>
  );
}

/**
 * Clipping in the band is what trims the sheets. The chip's automatic left margin keeps it at the
 * right edge even when no word fills the row.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: HUB_PAD,
    paddingVertical: 10,
    overflow: 'hidden',
  },
  word: { flex: 1, color: WHITE },
  chip: {
    maxWidth: '55%',
    marginLeft: 'auto',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  pages: { position: 'absolute', left: 0, right: 0, top: 20, alignItems: 'center' },
  page: {
    position: 'absolute',
    width: 84,
    height: 110,
    padding: 12,
    gap: 8,
    borderRadius: 8,
    backgroundColor: WHITE,
  },
  left: { opacity: 0.5, transform: [{ translateX: -44 }, { translateY: 12 }, { rotate: '-10deg' }] },
  right: { opacity: 0.5, transform: [{ translateX: 44 }, { translateY: 12 }, { rotate: '10deg' }] },
  line: { height: 5, borderRadius: 3 },
});
