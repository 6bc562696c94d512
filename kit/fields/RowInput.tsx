import type { Ref } from 'react';
import {
  Platform,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';

import { useInFieldBox, useInFormRow } from '../contexts';
import { countChange } from './digits';
import { FieldBox } from './FieldBox';
import { FormRow } from './FormRow';
import { ScaledTextInput } from '../text/ScaledTextInput';
import { typeStyle } from '../text/typeScale';

export interface RowInputProps extends TextInputProps {
  /** Drawn above the field, or only spoken where the row around it already shows one. */
  label?: string;
  ref?: Ref<TextInputInstance>;
}

/** A text field of a form. Long texts make it taller. */
export function RowInput({ label, onChangeText, style, ...rest }: RowInputProps) {
  const boxed = useInFieldBox();
  const inRow = useInFormRow();
  const input = (
    <ScaledTextInput
      aria-label={label}
      {...rest}
      onChangeText={countChange(rest.keyboardType, onChangeText)}
      style={[styles.input, rest.multiline && styles.tall, style]}
    />
  );
  const field = boxed ? input : <FieldBox>{input}</FieldBox>;
  return label && !inRow && !boxed ? <FormRow label={label}>{field}</FormRow> : field;
}

/** A browser's text area keeps its height unless it is told to follow its text. */
const growing = Platform.OS === 'web' ? ({ fieldSizing: 'content', resize: 'none' } as TextStyle) : null;

const styles = StyleSheet.create({
  input: {
    ...typeStyle('field'),
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingVertical: 12,
    paddingHorizontal: 0,
  },
  tall: { minHeight: 96, maxHeight: 320, ...growing },
});
