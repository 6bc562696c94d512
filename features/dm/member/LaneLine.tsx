import { StyleSheet, View } from 'react-native';

import type { DmConversation, DmLane } from '@/contract/directMessage';
import { useStrings } from '@/core/locale/useStrings';
import { keepFocus } from '@/features/posts/writing/keepFocus';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { termsOf } from './dmState';
import { PriorityToggle } from './PriorityToggle';

interface LaneLineProps {
  chat: DmConversation;
  lane: DmLane;
  first: string;
  onChoose: (lane: 'priority' | null) => void;
}

/** Above the composer: the switch of the lanes, and what the next message takes and gives. */
export function LaneLine({ chat, lane, first, onChoose }: LaneLineProps) {
  const { c } = useTheme();
  const { dm } = useStrings();
  const { freeOn, priorityOn, cost, hours } = termsOf(chat.settings);
  const isPaid = lane === 'priority';
  const topics = chat.settings.priorityTopics.join(' · ');
  const have = isPaid ? dm.balance(chat.credits) : chat.freeLeftToday ? dm.freeLeft(chat.freeLeftToday) : '';
  const free = freeOn && chat.freeLeftToday !== 0 && dm.freeWithout(chat.freeLeftToday);
  const promised = [dm.promise(hours), free, topics && dm.topics(topics)].filter(Boolean).join('\n');
  const meta = [typeStyle('meta'), { color: c.meta }];
  if (!priorityOn && !have) return null;
  return (
    <View style={styles.lines}>
      {isPaid ? <Text style={meta}>{promised}</Text> : null}
      <View {...keepFocus} style={styles.row}>
        {priorityOn ? (
          <PriorityToggle
            on={isPaid}
            label={dm.priority(cost)}
            onPress={() =>
              freeOn ? onChoose(isPaid ? null : 'priority') : showToast(dm.onlyPriority(first))
            }
          />
        ) : null}
        <Text style={[meta, styles.have]}>{have}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8, paddingHorizontal: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  have: { flex: 1, textAlign: 'right' },
});
