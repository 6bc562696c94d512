import { StyleSheet, View } from 'react-native';

import type { ProgramCheckin } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { PrivatePhotos } from '@/media/private/PrivatePhotos';

import { metricChange, metricMeta, metricValue, MOOD_FACES, orderedMetrics } from './metrics';

/** What was sent with a check-in. */
export function CheckinCard({ checkin }: { checkin: ProgramCheckin }) {
  const { c } = useTheme();
  const strings = useStrings();
  const words = strings.programs;
  const { metrics, previousMetrics = {}, mood, note, photos, week, daysOnPlan } = checkin;
  const line = [
    words.weekN(week),
    daysOnPlan && words.checkin.onPlan(daysOnPlan.done, daysOnPlan.of),
    mood && `${MOOD_FACES[mood - 1]} ${words.moods[mood - 1]}`,
  ];
  return (
    <Card style={{ gap: 14 }}>
      <Text style={[typeStyle('row'), { color: c.ink }]}>{line.filter(Boolean).join(' · ')}</Text>
      {orderedMetrics(metrics).map(([key, value]) => {
        const change = metricChange(value, previousMetrics[key]);
        return (
          <View key={key} style={styles.line}>
            <Text style={[typeStyle('body'), styles.grow, { color: c.ink2 }]}>
              {metricMeta(key, strings).label}
            </Text>
            {change ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{change}</Text> : null}
            <Text style={[typeStyle('value'), { color: c.ink }]}>{metricValue(key, value, strings)}</Text>
          </View>
        );
      })}
      {note ? <Text style={[typeStyle('body'), { color: c.ink }]}>{note}</Text> : null}
      {photos.length > 0 ? (
        <View style={{ gap: 8 }}>
          <Text role="heading" style={[typeStyle('label'), { color: c.meta }]}>
            {words.checkin.photosLabel}
          </Text>
          <PrivatePhotos photos={photos} />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1, minWidth: 0 },
});
