/*
 * Draws one labelled value with a button that copies it. It keeps no state: the parent does the
 * copying and says through a prop when to show the tick.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface IngestRowProps {
  label: string;
  value: string;
  /** Never drawn, only copied. */
  secret?: boolean;
  copied: boolean;
  /**
   * Gets no value, so the caller has to know which one belongs to this row.
   */
  onCopy: () => void;
}

/**
 * Keeps a long secret on its line: 40 characters give 24 dots, while 10 give 10.
 */
const MOST_DOTS = 24;

/** Something the host puts into a streaming app. */
export function IngestRow({ label, value, secret = false, copied, onCopy }: IngestRowProps) {
  const { c } = useTheme();
  // The spoken label of the button adds the row's label, as several rows carry the same word.
  const words = useStrings().reels.session;
  return (
    <View style={[styles.row, { backgroundColor: c.sheet }]}>
      <View style={styles.words}>
        <Text variant="overline" tone="muted">
          {label}
        </Text>
        <Text numberOfLines={1} variant="note">
          {secret ? '•'.repeat(Math.min(value.length, MOST_DOTS)) : value}
        </Text>
      </View>
      <Button
        small
        full={false}
        variant="secondary"
        kitIcon={copied ? 'check' : 'copy'}
        title={copied ? words.copied : words.copy}
        aria-label={`${copied ? words.copied : words.copy}, ${label}`}
        onPress={onCopy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
