import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { agoWords } from '@/core/format/agoWords';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Icon } from '@/kit/icons/Icon';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { PaneBar } from '@/kit/top/PaneBar';
import { useNow } from '@/kit/useNow';

import { CoursePageFrame } from '../frame/CoursePageFrame';
import { useCourseHome } from '../useCourseHome';
import { useDevices } from './useDevices';

interface DeviceDialogProps {
  courseId: string;
  onClose?: () => void;
  /** A card for `Dimmed`, instead of a page. */
  dialog?: boolean;
}

const USUAL_LIMIT = 2;
const PHONES = ['ios', 'android'];

export function DeviceDialog({ courseId, onClose, dialog = false }: DeviceDialogProps) {
  const { c } = useTheme();
  const { lesson, common } = useStrings();
  if (!dialog) return <DeviceLimitPage courseId={courseId} onBack={onClose} />;
  return (
    <View style={[styles.card, { backgroundColor: c.canvas }]}>
      <PaneBar
        title={lesson.devices.limitTitle}
        topInset={false}
        leading={onClose && <TopButton icon="x" label={common.cancel} onPress={onClose} />}
      />
      <ScrollView contentContainerStyle={styles.inside}>
        <Devices courseId={courseId} onBackToLesson={onClose} />
      </ScrollView>
    </View>
  );
}

function DeviceLimitPage({ courseId, onBack }: { courseId: string; onBack?: () => void }) {
  const { lesson } = useStrings();
  const course = useQuery(courseQuery(courseId)).data;
  useCourseHome(course);
  return (
    <CoursePageFrame
      header={
        <PaneBar
          title={lesson.devices.limitTitle}
          subtitle={course?.title}
          maxWidth={ONE_COLUMN_MAX}
          onBack={onBack}
        />
      }
    >
      <Devices courseId={courseId} onBackToLesson={onBack} />
    </CoursePageFrame>
  );
}

function Devices({ courseId, onBackToLesson }: { courseId: string; onBackToLesson?: () => void }) {
  const { lesson, commerce, courses } = useStrings();
  const words = lesson.devices;
  const explain = useErrorText();
  const { list, remove } = useDevices(courseId);
  const devices = list.data?.devices ?? [];
  const now = useNow();
  return (
    <Stack>
      <View style={styles.head}>
        <Icon name="smartphone" size={32} color="muted" />
        {list.data ? (
          <Text role="heading" variant="heading" style={styles.centred}>
            {words.signedInOn(devices.length)}
          </Text>
        ) : null}
        <Text tone="muted" style={styles.centred}>
          {words.signedInHint(list.data?.limit ?? USUAL_LIMIT)}
        </Text>
      </View>
      {list.isLoading ? <SkeletonRows count={2} /> : null}
      {!list.data && !list.isLoading ? <ReadFailed tight error={list.error} onRetry={list.refetch} /> : null}
      {devices.length > 0 ? (
        <Card kind="list">
          {devices.map(({ id, platform, model, current, lastSeenAt }) => (
            <Row
              key={id}
              wrap
              leading={<Icon name={PHONES.includes(platform) ? 'smartphone' : 'monitor'} />}
              title={model ?? platform}
              meta={dotted(
                current ? words.current : platform,
                words.lastSeen(agoWords(lastSeenAt, { commerce }, now)),
              )}
              right={
                <Button
                  variant="mini"
                  title={words.signOut}
                  aria-label={`${words.signOut}: ${model ?? platform}`}
                  loading={remove.isPending && remove.variables === id}
                  onPress={() => remove.mutate(id)}
                />
              }
            />
          ))}
        </Card>
      ) : null}
      <Note icon="shield" text={words.traced} />
      {remove.error ? (
        <Text role="alert" variant="caption" tone="danger">
          {explain(remove.error)}
        </Text>
      ) : null}
      {onBackToLesson ? (
        <View style={styles.left}>
          <Button variant="mini" icon="arrow-left" title={courses.backToLesson} onPress={onBackToLesson} />
        </View>
      ) : null}
    </Stack>
  );
}

/** What lies behind the dialog. */
export function Dimmed({ children }: { children: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor: c.surfaceMuted }}>
      <View style={styles.scrim}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    backgroundColor: 'rgba(31,31,31,0.42)',
  },
  card: {
    width: 440,
    maxWidth: '100%',
    maxHeight: '92%',
    paddingTop: 8,
    borderRadius: 28,
    overflow: 'hidden',
  },
  inside: { paddingHorizontal: pageX, paddingBottom: 20 },
  head: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  centred: { textAlign: 'center' },
  left: { flexDirection: 'row' },
});
