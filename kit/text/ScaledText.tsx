import type { Ref } from 'react';
import { Platform, Text, type TextInstance, type TextProps, type TextStyle } from 'react-native';

import { keepTogether } from './keepWords';
import { overridesFor } from './scaledOverrides';
import { MAX_FONT_SCALE, useLargeLetters, useTextScale } from './textSize';

/**
 * Browsers cut a text with a limit of lines at the edge of its line height, and with it the signs below Hindi letters.
 * One line is open above and below; of several, a little more than the last one shows.
 */
const overhangs = {
  // Only a box that hides what is too much shrinks by itself; this one is told to.
  one: { overflowX: 'clip', overflowY: 'visible', minWidth: 0, minHeight: 0 } as TextStyle,
  several: { overflowClipMargin: 3 } as TextStyle,
};

/** Browsers say by its role what comes up. Phones do not, and know a text's "aria-live" by this name only. */
function saidAs({ role, 'aria-live': live }: TextProps) {
  const region = live ?? (role === 'alert' ? 'assertive' : role === 'status' ? 'polite' : null);
  if (Platform.OS === 'web' || !region) return null;
  return { accessibilityLiveRegion: region === 'off' ? 'none' : region } as const;
}

function overhangOf(lines: number | undefined) {
  if (Platform.OS !== 'web' || !lines) return null;
  return lines === 1 ? overhangs.one : overhangs.several;
}

/** The app's only text: it follows the chosen text size and the phone's own, within bounds. */
export function ScaledText({
  style,
  children,
  maxFontSizeMultiplier,
  ...rest
}: TextProps & { ref?: Ref<TextInstance> }) {
  const scale = useTextScale();
  const isLarge = useLargeLetters();
  const overrides = rest.allowFontScaling === false ? null : overridesFor(style, scale);
  const overhang = overhangOf(rest.numberOfLines);
  return (
    <Text
      {...rest}
      {...saidAs(rest)}
      maxFontSizeMultiplier={maxFontSizeMultiplier ?? MAX_FONT_SCALE}
      style={overhang || overrides ? [overhang, style, overrides] : style}
    >
      {keepTogether(children, rest.numberOfLines, isLarge)}
    </Text>
  );
}
