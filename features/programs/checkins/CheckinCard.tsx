import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { ProgramCheckin } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { invalidatePrograms } from '@/core/queries/programReads';
import { useMutation } from '@/core/writes/useMutation';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { PrivatePhotos } from '@/media/private/PrivatePhotos';

import { metricChange, metricMeta, metricValue, MOOD_FACES, orderedMetrics } from './metrics';

interface CheckinCardProps {
  checkin: ProgramCheckin;
  /** The community, where the check-in is my own: then I can take back its photos. */
  mineIn?: string;
}

/** What was sent with a check-in. */
export function CheckinCard({ checkin, mineIn }: CheckinCardProps) {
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
          <View style={styles.line}>
            <Text role="heading" style={[typeStyle('label'), styles.grow, { color: c.meta }]}>
              {words.checkin.photosLabel}
            </Text>
            {mineIn ? <DeletePhotos communityId={mineIn} checkinId={checkin.id} /> : null}
          </View>
          <PrivatePhotos photos={photos} />
        </View>
      ) : null}
    </Card>
  );
}

function DeletePhotos(path: { communityId: string; checkinId: string }) {
  const client = useQueryClient();
  const { common, programs } = useStrings();
  const words = programs.checkin;
  const remove = useMutation({
    mutationFn: () =>
      answerOf(api.DELETE('/v1/communities/{communityId}/checkins/{checkinId}/photos', { params: { path } })),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => invalidatePrograms(client, path.communityId),
  });
  const ask = () =>
    confirmAction({
      title: words.deletePhotosAsk,
      message: words.deletePhotosBody,
      confirmLabel: words.deletePhotos,
      cancelLabel: common.cancel,
      onConfirm: () => remove.mutate(),
    });
  return <FieldAction icon={null} title={words.deletePhotos} onPress={ask} />;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1, minWidth: 0 },
});
