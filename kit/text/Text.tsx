import { createContext, type Ref, useContext } from 'react';
import type { TextInstance, TextProps as ToolkitTextProps } from 'react-native';

import { font, type FontFace } from '../theme/font';
import { useTheme } from '../theme/useTheme';
import { keepTogether } from './keepWords';
import { ScaledText } from './ScaledText';
import { useLargeLetters } from './textSize';
import { textColour, type TextTone, type TextVariant, textVariants } from './textVariants';

export interface TextProps extends ToolkitTextProps {
  variant?: TextVariant;
  tone?: TextTone;
  weight?: FontFace;
  ref?: Ref<TextInstance>;
}

/** Inside a kit text, whether it can be copied. Words within words keep the outer size and face. */
const InText = createContext<boolean | null>(null);

export function Text({ variant, tone = 'ink', weight, style, children, ...rest }: TextProps) {
  const { c } = useTheme();
  const outer = useContext(InText);
  const nested = outer !== null;
  const copied = rest.selectable ?? outer ?? false;
  const look = nested && !variant ? null : textVariants[variant ?? 'body'].style;
  const color = textColour(c, tone, variant ?? 'body');
  const isLarge = useLargeLetters();
  // Tied by a hard space, code does not run where it is put in, and forms refuse an address.
  const words = copied ? children : keepTogether(children, rest.numberOfLines, isLarge);
  return (
    <ScaledText {...rest} style={[look, { color }, weight && { fontFamily: font.rn[weight] }, style]}>
      {nested && !copied ? words : <InText.Provider value={copied}>{words}</InText.Provider>}
    </ScaledText>
  );
}
