import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useTickItem } from './useTickItem';
import type { TodayProgram } from './useTodayProgram';

interface TodayProgramItemsProps {
  communityId: string;
  today: TodayProgram;
}

/** The items of today, each with its tick. */
export function TodayProgramItems({
  communityId,
  today: { program, day, dayNo, left },
}: TodayProgramItemsProps) {
  const { c } = useTheme();
  const words = useStrings().programs;
  const tick = useTickItem(communityId, program?.id ?? '');
  if (!program || !day || !dayNo) return null;
  return (
    <Card style={{ gap: 14 }}>
      <View>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{program.title}</Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {[words.dayTitle(dayNo, day.title), words.page.left(left)].join(' · ')}
        </Text>
      </View>
      {day.items.map(({ id, idx, title, detail, done }) => (
        <View key={id ?? idx} style={styles.row}>
          <Press
            {...instantPress}
            role="checkbox"
            accessibilityState={{ checked: done }}
            accessibilityLabel={title}
            hitSlop={8}
            onPress={() => tick.mutate({ day: dayNo, idx, done: !done })}
            style={[styles.tick, { backgroundColor: done ? c.primary : c.inset }]}
          >
            {done ? <KitIcon name="check" size={14} color="#FFFFFF" /> : null}
          </Press>
          <View style={styles.words}>
            <Text numberOfLines={1} style={[typeStyle('item'), { color: c.ink }, done && styles.done]}>
              {title}
            </Text>
            {detail ? (
              <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                {detail}
              </Text>
            ) : null}
          </View>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tick: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  done: { opacity: 0.5, textDecorationLine: 'line-through' },
});
