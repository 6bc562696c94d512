import { StyleSheet } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Small words that belong to the bubble above. */
export function UnderBubble({ text, mine = false }: { text: string; mine?: boolean }) {
  const { c } = useTheme();
  return (
    <Text style={[typeStyle('metaSm'), styles.words, mine && styles.mine, { color: c.meta }]}>{text}</Text>
  );
}

const styles = StyleSheet.create({
  words: { marginTop: -4, paddingHorizontal: 18 },
  mine: { textAlign: 'right' },
});
