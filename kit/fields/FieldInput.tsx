import type { Ref } from 'react';
import { Platform, StyleSheet, type TextInputInstance, type TextInputProps } from 'react-native';

import { useInFieldBox } from '../contexts';
import { ScaledTextInput } from '../text/ScaledTextInput';
import { font } from '../theme/font';
import { countChange } from './digits';
import { FieldBox } from './FieldBox';
import { MULTI_MIN } from './fieldLook';

export interface FieldInputProps extends TextInputProps {
  /** A field of many lines gets as tall as its text, instead of scrolling. */
  grow?: boolean;
  ref?: Ref<TextInputInstance>;
}

/** The text field of the creator's forms. */
export function FieldInput({ grow = false, onChangeText, style, ...rest }: FieldInputProps) {
  const boxed = useInFieldBox();
  const input = (
    <ScaledTextInput
      {...rest}
      onChangeText={countChange(rest.keyboardType, onChangeText)}
      style={[
        styles.input,
        { fontFamily: rest.value ? font.rn.medium : font.rn.regular },
        rest.multiline && [styles.tall, grow ? growing : styles.scrolling],
        style,
      ]}
    />
  );
  return boxed ? input : <FieldBox>{input}</FieldBox>;
}

/** A phone's field follows its text by itself; a browser's has to be told. */
const growing: object | null = Platform.OS === 'web' ? { fieldSizing: 'content' } : null;

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 50,
    paddingVertical: 13,
    paddingHorizontal: 0,
    fontSize: 17,
    lineHeight: 24,
  },
  tall: { minHeight: MULTI_MIN, textAlignVertical: 'top' },
  scrolling: { maxHeight: 2 * MULTI_MIN },
});
