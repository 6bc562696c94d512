import { StyleSheet } from 'react-native';

import { ScaledText } from '../text/ScaledText';
import { font } from '../theme/font';
import { plainDigits } from './digits';
import { FieldBox } from './FieldBox';
import { FieldInput, type FieldInputProps } from './FieldInput';
import { useFieldPrefixInk } from './fieldLook';
import { keepCursor } from './keepCursor';
import { cleanRupees, cursorAfter, shownRupees } from './rupeeText';

interface MoneyInputProps extends Omit<FieldInputProps, 'value' | 'onChangeText'> {
  /** Rupees as text, such as "1234.5"; never paise. */
  value: string;
  onChangeText: (rupees: string) => void;
  wholeOnly?: boolean;
}

/** An amount in rupees, grouped while it is typed. */
export function MoneyInput({
  value,
  onChangeText,
  wholeOnly = false,
  placeholder,
  ...rest
}: MoneyInputProps) {
  const color = useFieldPrefixInk();
  return (
    <FieldBox>
      <ScaledText aria-hidden style={[styles.sign, { color }]}>
        ₹
      </ScaledText>
      <FieldInput
        keyboardType={wholeOnly ? 'number-pad' : 'decimal-pad'}
        {...rest}
        placeholder={placeholder?.replace(/^₹\s*/, '')}
        value={shownRupees(value, wholeOnly)}
        onChangeText={(typed) => {
          keepCursor((text, cursor) => cursorAfter(plainDigits(text), cursor, wholeOnly));
          onChangeText(cleanRupees(typed, wholeOnly));
        }}
      />
    </FieldBox>
  );
}

const styles = StyleSheet.create({ sign: { fontFamily: font.rn.medium, fontSize: 17, lineHeight: 24 } });
