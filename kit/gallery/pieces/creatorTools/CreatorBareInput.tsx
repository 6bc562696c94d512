import { StyleSheet, type TextInputProps } from 'react-native';

import { ScaledTextInput } from '../../../text/ScaledTextInput';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';

/** A field without a frame: what it stands in draws one. */
export const CreatorBareInput = ({ style, ...rest }: TextInputProps) => (
  <ScaledTextInput {...rest} style={[styles.input, style]} />
);

const styles = StyleSheet.create({
  input: { fontFamily: font.rn.regular, fontSize: fs.body, lineHeight: lh.body, padding: 0 },
});
