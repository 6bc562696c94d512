import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { useInFieldBox } from '../contexts';
import { FieldBox } from './FieldBox';
import { FieldInput, type FieldInputProps } from './FieldInput';

/** The text field of the studio's tools. One of many lines starts tall, then is as tall as what is typed. */
export function ToolFormInput({ style, ...rest }: Omit<FieldInputProps, 'grow'>) {
  const boxed = useInFieldBox();
  const { color, fontFamily, textAlign, ...frame } = StyleSheet.flatten(style) ?? {};
  const words: TextStyle = { color, fontFamily, textAlign };
  const input = (
    <FieldInput
      grow
      {...rest}
      style={[
        rest.multiline && (rest.value ? styles.typed : styles.empty),
        boxed ? style : words,
        styles.words,
      ]}
    />
  );
  return boxed ? input : <FieldBox style={frame as ViewStyle}>{input}</FieldBox>;
}

const styles = StyleSheet.create({
  empty: { minHeight: 96 },
  typed: { minHeight: 50 },
  words: { fontSize: 17, lineHeight: 24 },
});
