import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Course, Lesson, ProgressReport } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { Button } from '@/kit/buttons/Button';
import { ONE_COLUMN_MAX, useWideShell } from '@/kit/layout/windowKind';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { pageGate } from '@/kit/states/pageGate';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';

import { courseHref, lessonHref } from '../courseHref';
import { CoursePageFrame, TWO_COLUMNS_MAX } from '../frame/CoursePageFrame';
import { isDone, lessonsOf } from '../outline';
import { prefetchPlay } from '../playTicket';
import { useCourseHome } from '../useCourseHome';
import { LessonBody } from './LessonBody';
import { LessonList } from './LessonList';
import { type LessonPath, useSaveProgress } from './useSaveProgress';

interface LessonPlayerViewProps extends LessonPath {
  communityId?: string;
  onBack: () => void;
}

export function LessonPlayerView({ courseId, lessonId, communityId, onBack }: LessonPlayerViewProps) {
  const read = useQuery(courseQuery(courseId));
  const course = isMissing(read.error) ? undefined : read.data;
  const home = useCourseHome(course, communityId);
  const lesson = course && lessonsOf(course).find(({ id }) => id === lessonId);
  if (course && lesson)
    return (
      <OpenLesson course={course} lesson={lesson} communityId={communityId} home={home?.id} onBack={onBack} />
    );
  // A saved course may not know a new lesson yet.
  const isAwaited = course ? read.isFetching : pageGate(read) === 'loading';
  return (
    <CoursePageFrame header={<SubTop title={course?.title} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />}>
      {isAwaited ? (
        <SkeletonDetail />
      ) : (
        <LoadFailed
          error={read.error}
          missing={read.isSuccess}
          onBack={onBack}
          onRetry={() => void read.refetch()}
        />
      )}
    </CoursePageFrame>
  );
}

interface OpenLessonProps extends Pick<LessonPlayerViewProps, 'communityId' | 'onBack'> {
  course: Course;
  lesson: Lesson;
  home?: string;
}

function OpenLesson({ course, lesson, communityId, home, onBack }: OpenLessonProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { lesson: words, courses } = useStrings();
  const wide = useWideShell();
  const save = useSaveProgress({ courseId: course.id, lessonId: lesson.id }, course.communities);
  const lessons = lessonsOf(course);
  const place = lessons.indexOf(lesson);
  const next = lessons.slice(place + 1).find(({ locked }) => !locked);
  // The team and those who try a preview leave no trace.
  const counts = course.access.level === 'full' && !lesson.locked;
  const onProgress = (report: ProgressReport) => (counts ? save(report) : undefined);
  const open = (lessonId: string) => router.replace(lessonHref(communityId, course.id, lessonId));
  const warm = (lessonId: string) => {
    const ahead = lessons.find(({ id }) => id === lessonId);
    if (ahead?.assetId) void prefetchPlay(client, course.id, ahead);
  };

  const isOpen = counts && !isDone(lesson);
  const endsByHand = isOpen && !['video', 'audio', 'quiz'].includes(lesson.kind);
  const onward =
    next && !lesson.locked
      ? { title: words.next, onPress: () => open(next.id), onPressIn: () => warm(next.id) }
      : { title: words.toCourse, onPress: () => router.dismissTo(courseHref(communityId, course.id)) };
  const action = endsByHand ? (
    <Button
      key="done"
      kitIcon="check"
      title={words.markDone}
      onPress={() => void save({ positionSeconds: 0, watchedDeltaSeconds: 0, completed: true })}
    />
  ) : (
    <Button key="onward" variant={isOpen ? 'secondary' : 'primary'} {...onward} />
  );
  return (
    <CoursePageFrame
      wide={wide}
      header={
        <SubTop
          title={course.title}
          subtitle={words.numberOf(place + 1, lessons.length)}
          maxWidth={wide ? TWO_COLUMNS_MAX : ONE_COLUMN_MAX}
          onBack={onBack}
        />
      }
    >
      <View style={wide && styles.columns}>
        <Stack style={wide && styles.main}>
          <View style={styles.title}>
            <Text role="heading" variant="heading" style={styles.shrinks}>
              {lesson.title}
            </Text>
            {isDone(lesson) ? (
              <Tag tone="mint" icon="check" label={words.doneWord(lesson.kind)} />
            ) : (
              <Tag label={courses.kinds[lesson.kind] ?? lesson.kind} />
            )}
          </View>
          <LessonBody course={course} lesson={lesson} home={home} onProgress={onProgress} />
          {isOpen && lesson.kind === 'quiz' ? null : action}
        </Stack>
        <View style={wide && styles.side}>
          <LessonList modules={course.modules} currentId={lesson.id} onOpen={open} onPressIn={warm} />
        </View>
      </View>
    </CoursePageFrame>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
  main: { flex: 1, minWidth: 0 },
  side: { width: 320 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  shrinks: { flexShrink: 1 },
});
