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

/** True inside a kit text: words within words keep the outer size and face. */
const InText = createContext(false);

export function Text({ variant, tone = 'ink', weight, style, children, ...rest }: TextProps) {
  const { c } = useTheme();
  const nested = useContext(InText);
  const look = nested && !variant ? null : textVariants[variant ?? 'body'].style;
  const color = textColour(c, tone, variant ?? 'body');
  const words = keepTogether(children, rest.numberOfLines, useLargeLetters());
  return (
    <ScaledText {...rest} style={[look, { color }, weight && { fontFamily: font.rn[weight] }, style]}>
      {nested ? words : <InText.Provider value>{words}</InText.Provider>}
    </ScaledText>
  );
}
