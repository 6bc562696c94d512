import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { RowInput, type RowInputProps } from './RowInput';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';
import { isWebLink, normalizeLink } from '../richText/webLinks';

interface LinkInputProps extends RowInputProps {
  value: string;
  onChangeText: (text: string) => void;
  /** Shows what is wrong before the field was left. */
  showError?: boolean;
}

/** A field for a web link: it is tidied when the person leaves it, never while they type. */
export function LinkInput({ value, onChangeText, showError = false, onBlur, ...rest }: LinkInputProps) {
  const { c } = useTheme();
  const { notALink } = useStrings().forms;
  const [wasLeft, setLeft] = useState(false);
  const isWrong = (wasLeft || showError) && value.trim() !== '' && !isWebLink(value);
  return (
    <View>
      <RowInput
        keyboardType="url"
        inputMode="url"
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        autoComplete="url"
        textContentType="URL"
        {...rest}
        value={value}
        onChangeText={(text) => {
          setLeft(false);
          onChangeText(text);
        }}
        onBlur={(event) => {
          const tidy = isWebLink(value) ? normalizeLink(value) : value.trim();
          if (tidy !== value) onChangeText(tidy);
          setLeft(true);
          onBlur?.(event);
        }}
      />
      {isWrong ? (
        <Text role="alert" style={[styles.error, { color: c.danger }]}>
          {notALink}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  error: { fontFamily: font.rn.medium, fontSize: 13, lineHeight: 18, letterSpacing: 0, marginTop: 6 },
});
