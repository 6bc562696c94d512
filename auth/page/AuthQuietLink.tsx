import { StyleSheet, View } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { useAuthColours } from './authColours';

interface AuthQuietLinkProps {
  title: string;
  onPress: () => void;
  align?: 'right' | 'center';
}

/** A way that few need, kept out of the way. */
export function AuthQuietLink({ title, onPress, align = 'right' }: AuthQuietLinkProps) {
  const { link } = useAuthColours();
  return (
    <View style={[styles.row, align === 'center' && styles.centred]}>
      <Press role="button" hitSlop={8} onPress={onPress} style={styles.target}>
        <Text style={[styles.words, align === 'center' && styles.middle, { color: link }]}>{title}</Text>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
  centred: { justifyContent: 'center' },
  target: { flexShrink: 1, minHeight: 28, justifyContent: 'center' },
  middle: { textAlign: 'center' },
  words: { fontFamily: font.rn.semibold, fontSize: 15, lineHeight: 20, letterSpacing: 0 },
});
