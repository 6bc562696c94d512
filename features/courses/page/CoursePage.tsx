/*
 * Reads one course and picks the form of its page from the reader's access and the state of the
 * course. The query result first passes the loading and failure checks, then goes into one bundle
 * of props that the student, finished, ended and buyer forms share. The order of the checks is the
 * rule: the team's level wins over an archived course, that wins over full access, and ended
 * access wins over the offer to buy.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { rowSeed } from '@/core/cache/rowSeeds';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { showToast } from '@/kit/dialogs/showToast';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { pageGate } from '@/kit/states/pageGate';
import { SubTop } from '@/kit/top/SubTop';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';
import { PageSkeleton } from '@/shell/skeletons/PageSkeleton';

import { lessonHref } from '../courseHref';
import { CourseAccessEnded } from '../end/CourseAccessEnded';
import { CourseFinished } from '../end/CourseFinished';
import { CourseTakenDown } from '../end/CourseTakenDown';
import { CoursePageFrame } from '../frame/CoursePageFrame';
import { useCourseEnrol } from '../useCourseEnrol';
import { useCourseHome } from '../useCourseHome';
import { BuyerPage } from './BuyerPage';
import type { CourseShown } from './CourseShown';
import { StudentPage } from './StudentPage';

interface CoursePageProps {
  courseId: string;
  communityId?: string | null;
  onBack: () => void;
}

export function CoursePage({ courseId, communityId, onBack }: CoursePageProps) {
  const router = useRouter();
  const { coursePage } = useStrings();
  const read = useQuery(courseQuery(courseId));
  // React Query can keep earlier data beside a later error. Dropping it when the error says the
  // course is missing leads to LoadFailed; with other errors the data already read stays on
  // screen.
  const course = isMissing(read.error) ? undefined : read.data;
  const home = useCourseHome(course, communityId);
  // It stands here because the buyer's page is gone by the time that a refusal comes.
  const enrol = useCourseEnrol(courseId, course);

  if (!course && pageGate(read) === 'loading')
    return <PageSkeleton kind="course" seed={rowSeed('course', courseId)} />;
  if (!course)
    return (
      <CoursePageFrame header={<SubTop title={coursePage.title} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />}>
        <LoadFailed error={read.error} onBack={onBack} onRetry={() => void read.refetch()} />
      </CoursePageFrame>
    );

  const shown: CourseShown = {
    course,
    home,
    onBack,
    onOpen: (lessonId) => router.push(lessonHref(home?.id, courseId, lessonId)),
  };
  const { level, endedAt } = course.access;
  const onEnrol = () => enrol.mutate(undefined, { onError: (error) => showToast(error) });
  if (level === 'creator') return <StudentPage {...shown} />;
  // This stands after the team's check, so the team can still open an archived course, and before
  // the check for full access, so students get the notice instead of their lessons.
  if (course.status === 'archived')
    return (
      <CourseTakenDown
        course={course}
        home={home?.id}
        teacher={firstName(course.teacher?.name)}
        subtitle={home?.name ?? course.communities[0]?.name}
        onBack={onBack}
      />
    );
  // The comparison uses the unrounded percentage: 99.6 stays on the student's page, although the
  // progress line there rounds it to 100%.
  if (level === 'full')
    return course.progressPercent >= 100 ? <CourseFinished {...shown} /> : <StudentPage {...shown} />;
  if (endedAt) return <CourseAccessEnded {...shown} endedAt={endedAt} onEnrol={onEnrol} />;
  return <BuyerPage {...shown} onEnrol={onEnrol} />;
}
