import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { catalogueQuery, courseQuery } from '@/core/queries/courses';
import { courseHref, lessonHref } from '@/features/courses/courseHref';
import { lessonsOf, nextLesson } from '@/features/courses/outline';

import { courseInProgress } from '../widgets/sources/picks';
import { TodayCard } from './TodayCard';

/** The course that the member is partway through, and its next lesson. */
export function CourseToday({ communityId }: { communityId: string }) {
  const texts = useStrings().nicheB.today;
  const router = useRouter();
  const course = courseInProgress(useQuery(catalogueQuery(communityId)).data ?? []);
  const detail = useQuery({ ...courseQuery(course?.id ?? ''), enabled: course !== undefined }).data;
  if (!course) return null;

  const lessons = detail ? lessonsOf(detail) : [];
  const next = detail && nextLesson(detail);
  const number = next ? lessons.indexOf(next) + 1 : 0;
  const page = next ? lessonHref(communityId, course.id, next.id) : courseHref(communityId, course.id);
  return (
    <TodayCard
      icon="book"
      kick={texts.courseKick}
      title={course.title}
      meta={next && `${texts.lessonOf(number, lessons.length)} · ${next.title}`}
      bar={(course.progressPercent ?? 0) / 100}
      actions={[
        {
          title: next ? texts.continueLesson(number) : texts.seeCourse,
          onPress: () => router.push(page),
          primary: true,
        },
      ]}
    />
  );
}
