import { StyleSheet } from 'react-native';

import { Text } from '../text/Text';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

/** A sum at the end of a row; `good` for money that came in. */
export function MoneyAmount({ text, good = false }: { text: string; good?: boolean }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[styles.sum, { color: good ? c.mint.ink : c.ink }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  sum: { fontFamily: font.rn.bold, fontSize: 16, lineHeight: 21, flexShrink: 0 },
});
