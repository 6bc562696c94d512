import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** The seven days that end with today, or the first seven. */
export function weekOf(today: number, days: number) {
  const last = Math.min(days, Math.max(today, 7));
  const first = Math.max(1, last - 6);
  return Array.from({ length: last - first + 1 }, (_, at) => first + at);
}

interface WeekStripProps {
  today: number;
  days: number;
  done: readonly number[];
}

/** Which of the latest days I did. */
export function WeekStrip({ today, days, done }: WeekStripProps) {
  const { c } = useTheme();
  const words = useStrings().group.checkin;
  return (
    <View accessible accessibilityLabel={words.week(done.length)} style={styles.week}>
      {weekOf(today, days).map((day) => {
        const isDone = done.includes(day);
        const fill = isDone ? c.primarySolid : c.inset;
        const ring = day === today ? c.primary : 'transparent';
        return (
          <View key={day} style={[styles.day, { backgroundColor: fill, borderColor: ring }]}>
            {isDone ? (
              <KitIcon name="check" size={16} stroke={2.4} color="#FFFFFF" />
            ) : (
              <Text style={[typeStyle('metaSm'), { color: day > today ? c.ink3 : c.ink2 }]}>{day}</Text>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  day: {
    width: 34,
    height: 34,
    borderRadius: 17,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
