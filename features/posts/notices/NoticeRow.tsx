/*
 * Draws one notice as an info icon beside its text, in a type size the caller may choose.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { type TypeRole, typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export function NoticeRow({ text, type = 'body' }: { text: string; type?: TypeRole }) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      <KitIcon name="info" size="s" color={c.primary} />
      <Text style={[typeStyle(type), styles.words, { color: c.ink }]}>{text}</Text>
    </View>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets long text wrap in the space left by the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  words: { flex: 1, minWidth: 0 },
});
