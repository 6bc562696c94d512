import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { attachInk } from '../attach/attachInks';
import { type PollDraft, trimmedPoll } from './MessageOptions';

interface PollCardProps {
  poll: PollDraft;
  onEdit: () => void;
  onRemove: () => void;
}

/** The poll that goes out with the next message. */
export function PollCard({ poll, onEdit, onRemove }: PollCardProps) {
  const { c, mode } = useTheme();
  const { chatMedia } = useStrings();
  const { question, options } = trimmedPoll(poll);
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <Press role="button" onPress={onEdit} style={styles.body}>
        <KitIcon name="chart" size={22} color={attachInk('poll', mode)} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {question}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {options.join(' · ')}
          </Text>
        </View>
      </Press>
      <Press role="button" aria-label={chatMedia.remove} hitSlop={12} onPress={onRemove}>
        <KitIcon name="x" size="s" color={c.ink2} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  body: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
