import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance, type TextInputProps, View, type ViewProps } from 'react-native';

import { useInFieldBox } from '../contexts';
import { countChange } from '../fields/digits';
import { MULTI_MIN, useFieldFill } from '../fields/fieldLook';
import { placeholderInk, ScaledTextInput } from '../text/ScaledTextInput';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

interface BareInputProps extends TextInputProps {
  /** A currency sign or a code before what is typed. */
  prefix?: string;
  /** A unit behind it. */
  suffix?: string;
  /** As high as a long text without taking several lines. */
  tall?: boolean;
  ref?: Ref<TextInputInstance>;
}

/** The page's style sheet rings the box while its input has the focus. */
const ringed = { dataSet: { field: '' } } as ViewProps;

/** A text field that brings its own box only where none stands around it. */
export function BareInput({ prefix, suffix, tall = false, style, onChangeText, ...rest }: BareInputProps) {
  const { mode } = useTheme();
  const fill = useFieldFill();
  const boxed = useInFieldBox();
  const { multiline, value, defaultValue, keyboardType } = rest;
  const face = (value ?? defaultValue) ? font.rn.medium : font.rn.regular;
  const affix = [styles.affix, multiline && styles.topAffix, { color: placeholderInk(mode) }];
  return (
    <View
      {...(!boxed && ringed)}
      style={[
        styles.row,
        !boxed && [styles.box, { backgroundColor: fill }],
        multiline && { alignItems: 'flex-start' },
      ]}
    >
      {prefix ? <Text style={affix}>{prefix}</Text> : null}
      <ScaledTextInput
        {...rest}
        onChangeText={countChange(keyboardType, onChangeText)}
        style={[
          styles.input,
          { fontFamily: face },
          (multiline || tall) && { minHeight: MULTI_MIN },
          multiline && { textAlignVertical: 'top' },
          style,
        ]}
      />
      {suffix ? <Text style={affix}>{suffix}</Text> : null}
    </View>
  );
}

const letters = { fontSize: 17, lineHeight: 24, letterSpacing: 0 };
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  box: { minHeight: 50, borderRadius: 14, borderCurve: 'continuous', paddingHorizontal: 14 },
  affix: { ...letters, fontFamily: font.rn.regular },
  topAffix: { paddingTop: 13 },
  input: { ...letters, flex: 1, minWidth: 0, paddingVertical: 13, paddingHorizontal: 0 },
});
