import type { Ref } from 'react';
import { Text, type TextInstance, type TextProps } from 'react-native';

import { keepTail } from './keepWords';
import { overridesFor } from './scaledOverrides';
import { MAX_FONT_SCALE, useTextScale } from './textSize';

/** The app's only text: it follows the chosen text size and the phone's own, within bounds. */
export function ScaledText({
  style,
  children,
  maxFontSizeMultiplier,
  ...rest
}: TextProps & { ref?: Ref<TextInstance> }) {
  const scale = useTextScale();
  const overrides = rest.allowFontScaling === false ? null : overridesFor(style, scale);
  return (
    <Text
      {...rest}
      maxFontSizeMultiplier={maxFontSizeMultiplier ?? MAX_FONT_SCALE}
      style={overrides ? [style, overrides] : style}
    >
      {rest.numberOfLines === 1 ? children : keepTail(children)}
    </Text>
  );
}
