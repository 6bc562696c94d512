/*
 * Draws a screen's heading, shrinking it to stay on one line where that is allowed and letting it
 * wrap where it is not enough. `useLineFit` reports a scale and whether the text wraps,
 * `titleSizes` supplies the measures, and the two are combined in the style. An accented phrase is
 * a nested text between two plain runs, scaled like them.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, type TextInstance, type TextStyle } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';

import { ScaledText } from '../text/ScaledText';
import { useLineFit } from '../text/useLineFit';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';
import { splitAccent, titleSizes } from './titleSizes';

const accents = {
  orange: { light: '#E8481C', dark: '#FF8A5C' },
  blue: { light: '#2F55D4', dark: '#8FAAFF' },
};

interface ScreenTitleProps {
  text: string;
  /** A word or phrase of the text, set in the serif and in colour. */
  accent?: string | null;
  size?: number;
  tone?: keyof typeof accents;
  oneLine?: boolean;
  fit?: number;
  greeting?: boolean;
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInstance>;
}

/**
 * About 0.82: a title of size 34 may shrink to 28 and no further.
 */
const ONE_LINE_LEAST = 28 / 34;

/** Lines of about the same length, so that no word stands alone; phones know it by `textBreakStrategy`. */
const balanced = { textWrap: 'balance' } as TextStyle;

/** The large title at the head of a screen. */
export function ScreenTitle({
  text,
  accent,
  size,
  tone = 'orange',
  oneLine = true,
  fit,
  greeting = false,
  style,
  ref: outer,
}: ScreenTitleProps) {
  const { c, mode } = useTheme();
  const hindi = useLocale() === 'hi';
  // Hindi titles stay in one style unless they are greetings; null means the text is drawn whole.
  const runs = hindi && !greeting ? null : splitAccent(text, accent);
  // The 0.6 for greetings applies only with `oneLine` off or a `fit` given; otherwise the first
  // case wins. A value of 1 forbids shrinking.
  const least = oneLine && !fit ? ONE_LINE_LEAST : greeting ? 0.6 : 1;
  const { scale, wraps, ref, onLayout } = useLineFit(text, least, outer);
  // The margins are taken out for `titleSizes` and set again after `style`, so its results
  // override the caller's.
  const { marginTop, marginBottom, lineHeight: givenLine } = StyleSheet.flatten(style) ?? {};
  const sizes = titleSizes({ text, size, fit, greeting, accented: runs !== null, marginTop, marginBottom });
  const single = least < 1 && !wraps;
  // A line height from the caller is used unscaled; without one, it follows the scale only when
  // the text wraps.
  const lineHeight = givenLine ?? (wraps ? sizes.wrappedLineHeight * scale : sizes.lineHeight);
  return (
    <ScaledText
      ref={ref}
      onLayout={onLayout}
      role="heading"
      numberOfLines={single ? 1 : undefined}
      adjustsFontSizeToFit={single}
      minimumFontScale={single ? least : undefined}
      textBreakStrategy="balanced"
      style={[
        !single && balanced,
        {
          color: c.ink,
          fontFamily: hindi ? font.rn.extrabold : font.rn.display,
          fontSize: sizes.fontSize * scale,
          lineHeight,
          letterSpacing: hindi ? 0 : sizes.letterSpacing,
          includeFontPadding: false,
        },
        style,
        { marginTop: sizes.marginTop, marginBottom: sizes.marginBottom },
      ]}
    >
      {runs ? (
        <>
          {runs[0]}
          <ScaledText
            style={{
              color: accents[tone][mode],
              fontFamily: font.rn.accent,
              fontSize: sizes.accent.fontSize * scale,
              lineHeight,
              letterSpacing: sizes.accent.letterSpacing,
            }}
          >
            {runs[1]}
          </ScaledText>
          {runs[2]}
        </>
      ) : (
        text
      )}
    </ScaledText>
  );
}
