import type { Ref } from 'react';
import {
  Platform,
  StyleSheet,
  type TextInputInstance,
  type TextInputKeyPressEvent,
  type TextStyle,
} from 'react-native';

import { hasKeyboard } from '@/device/window/hasKeyboard';
import { growField } from '@/kit/fields/GrowBox';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { type TypedText, useFieldText } from './useTypedText';

interface ComposerFieldProps {
  ref?: Ref<TextInputInstance>;
  typed: TypedText;
  placeholder: string;
  label: string;
  height: number;
  maxHeight?: number;
  onSend: () => void;
  onType?: () => void;
  onFocus?: () => void;
}

/** The field of a composer: the one part of it that is drawn with each letter. */
export function ComposerField({
  ref,
  typed,
  placeholder,
  label,
  height,
  maxHeight,
  onSend,
  onType,
  onFocus,
}: ComposerFieldProps) {
  const { c } = useTheme();
  const text = useFieldText(typed);
  const keyPress = (event: TextInputKeyPressEvent) => {
    const { key, shiftKey, isComposing, keyCode } = event.nativeEvent as unknown as KeyboardEvent;
    // Safari ends a suggestion before it tells of the Enter that took it.
    if (key !== 'Enter' || shiftKey || isComposing || keyCode === TAKEN || !hasKeyboard()) return;
    event.preventDefault();
    onSend();
  };
  return (
    <ScaledTextInput
      ref={ref}
      multiline
      {...oneRow}
      value={text}
      onChangeText={(next) => {
        typed.set(next);
        onType?.();
      }}
      onKeyPress={keyPress}
      onFocus={onFocus}
      placeholder={placeholder}
      accessibilityLabel={label}
      style={[
        styles.field,
        growField,
        growing,
        { minHeight: height, paddingVertical: (height - LINE) / 2, ...(maxHeight && { maxHeight }) },
        { color: c.ink },
      ]}
    />
  );
}

/** A browser's text area follows its text when it is told to. */
const growing = Platform.OS === 'web' ? ({ fieldSizing: 'content', resize: 'none' } as TextStyle) : null;

/** Where a browser's text area begins; a phone would take it for the most that the field may show. */
const oneRow = Platform.OS === 'web' ? { rows: 1 } : null;

/** The code of a key that a keyboard for other scripts has used itself. */
const TAKEN = 229;

const LINE = 22;
const styles = StyleSheet.create({
  field: {
    maxHeight: 6.5 * LINE,
    paddingHorizontal: 0,
    fontFamily: font.rn.regular,
    fontSize: 16,
    lineHeight: LINE,
    letterSpacing: 0,
  },
});
