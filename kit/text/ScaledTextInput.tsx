import { type Ref, useContext } from 'react';
import { Platform, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { FieldLabelContext } from '../contexts';
import { showToast } from '../dialogs/showToast';
import { plainDigits, takesNumbers } from '../fields/digits';
import { CHAT } from '../theme/chatLook';
import type { ThemeMode } from '../theme/grounds';
import { useTheme } from '../theme/useTheme';
import { overridesFor } from './scaledOverrides';
import { MAX_FONT_SCALE, useTextScale } from './textSize';

export const placeholderInk = (mode: ThemeMode) => CHAT.placeholder[mode];

/** Android centres the text of a tall field unless told otherwise. */
export const inputBaseStyle = (platform: string, multiline: boolean | undefined, color: string) =>
  platform === 'android' && multiline ? ({ color, textAlignVertical: 'top' } as const) : { color };

/** A line height of its own cuts the letters of a one-line field. */
const oneLine = { lineHeight: undefined };

function Input({
  style,
  maxFontSizeMultiplier,
  onChangeText,
  ref,
  ...rest
}: TextInputProps & { ref?: Ref<TextInputInstance> }) {
  const { isFull } = useStrings().common;
  const { c, mode } = useTheme();
  const scale = useTextScale();
  const label = useContext(FieldLabelContext) ?? rest.placeholder;
  const overrides = rest.allowFontScaling === false ? null : overridesFor(style, scale);
  const { multiline, maxLength } = rest;
  const change = (text: string) => {
    // Phones and browsers cut off what is pasted without a sign.
    if (multiline && maxLength && text.length >= maxLength) showToast(isFull(maxLength));
    onChangeText?.(takesNumbers(rest) ? plainDigits(text) : text);
  };
  return (
    <TextInput
      placeholderTextColor={placeholderInk(mode)}
      selectionColor={c.primary}
      cursorColor={c.primary}
      {...rest}
      onChangeText={change}
      aria-label={rest['aria-label'] ?? rest.accessibilityLabel ?? label}
      ref={ref}
      maxFontSizeMultiplier={maxFontSizeMultiplier ?? MAX_FONT_SCALE}
      style={[inputBaseStyle(Platform.OS, multiline, c.ink), style, overrides, multiline ? null : oneLine]}
    />
  );
}

/** The app's only text input. `State` knows which input has the focus, as the toolkit's own does. */
export const ScaledTextInput = Object.assign(Input, { State: TextInput.State });
