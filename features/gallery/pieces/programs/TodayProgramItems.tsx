import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useTickItem } from '@/features/programs/useTickItem';
import type { TodayProgram } from '@/features/programs/useTodayProgram';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

interface TodayProgramItemsProps {
  communityId: string;
  today: TodayProgram;
}

/** The items of today, each with its tick; who follows no program is led to where they are. */
export function TodayProgramItems({
  communityId,
  today: { state, program, day, dayNo, left },
}: TodayProgramItemsProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().programs;
  const tick = useTickItem(communityId, program?.id ?? '');
  const page = `/community/${communityId}/programs`;
  const see = (title: string, path: string) => (
    <Button variant="mini" title={title} onPress={() => router.push(toHref(path))} />
  );
  if (state === 'none') return <Note text={words.today.none} action={see(words.today.find, page)} />;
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
            onPress={() => tick({ day: dayNo, idx, done: !done })}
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
      <View style={{ flexDirection: 'row' }}>{see(words.today.open, `${page}/${program.id}`)}</View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tick: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  done: { opacity: 0.5, textDecorationLine: 'line-through' },
});
