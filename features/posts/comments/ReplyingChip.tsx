import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Whom the next comment answers; a press answers nobody. */
export function ReplyingChip({ name, onCancel }: { name: string; onCancel: () => void }) {
  const { c } = useTheme();
  const { postLines } = useStrings();
  const words = postLines.replyingTo(name);
  return (
    <Press
      role="button"
      accessibilityLabel={`${words}, ${postLines.cancelReply}`}
      hitSlop={6}
      onPress={onCancel}
      style={[styles.chip, { backgroundColor: c.primarySoft }]}
    >
      <Text numberOfLines={1} style={[typeStyle('meta'), styles.words, { color: c.primaryStrong }]}>
        {words}
      </Text>
      <KitIcon name="x" size={14} color={c.primaryStrong} />
    </Press>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    minHeight: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  words: { flexShrink: 1 },
});
