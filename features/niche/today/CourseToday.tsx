import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { catalogueQuery, courseQuery } from '@/core/queries/courses';
import { toHref } from '@/shell/toHref';

import { TodayCard } from './TodayCard';

const isPartway = ({ progressPercent }: Course) => !!progressPercent && progressPercent < 100;

/** The course that the member is partway through, and its next lesson. */
export function CourseToday({ communityId }: { communityId: string }) {
  const texts = useStrings().nicheB.today;
  const router = useRouter();
  const course = useQuery(catalogueQuery(communityId)).data?.find(isPartway);
  const detail = useQuery({ ...courseQuery(course?.id ?? ''), enabled: course !== undefined }).data;
  if (!course) return null;

  const lessons = detail?.modules.flatMap((module) => module.lessons) ?? [];
  const at = lessons.findIndex(({ progress, locked }) => !progress?.completedAt && !locked);
  const next = lessons[at];
  const page = `/community/${communityId}/courses/${course.id}`;
  return (
    <TodayCard
      icon="book"
      kick={texts.courseKick}
      title={course.title}
      meta={next && `${texts.lessonOf(at + 1, lessons.length)} · ${next.title}`}
      bar={(course.progressPercent ?? 0) / 100}
      actions={[
        {
          title: next ? texts.continueLesson(at + 1) : texts.seeCourse,
          onPress: () => router.push(toHref(next ? `${page}/lessons/${next.id}` : page)),
          primary: true,
        },
      ]}
    />
  );
}
