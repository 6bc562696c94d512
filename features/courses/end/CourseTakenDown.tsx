/*
 * Stands in for a course that has been taken down: it says so in the teacher's name, offers to
 * write to the community, and keeps the certificate within reach. The help note here is also used
 * by the page for ended access. The certificate card and the other courses each draw nothing when
 * they have nothing to show.
 */
import { useRouter } from 'expo-router';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { EmptyState } from '@/kit/states/EmptyState';
import { BoldRuns } from '@/kit/text/BoldRuns';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';

import { CoursePageFrame } from '../frame/CoursePageFrame';
import { CertificateCard } from './CertificateRow';
import { OtherCourses } from './OtherCourses';

interface CourseTakenDownProps {
  course: Course;
  /**
   * The community's id, used in the routes for messages, the certificate and other courses.
   */
  home?: string;
  teacher: string;
  subtitle?: string;
  onBack: () => void;
}

/** For those who paid, and could not finish it. */
export function CourseHelpNote() {
  const words = useStrings().nicheB.ended;
  return (
    <Note kitIcon="help" text={<BoldRuns parts={[words.helpBefore, words.helpBold, words.helpAfter]} />} />
  );
}

export function CourseTakenDown({ course, home, teacher, subtitle, onBack }: CourseTakenDownProps) {
  const router = useRouter();
  const words = useStrings().nicheB.ended;
  // The action gets its label only with a home, because its route is built from that id. The frame
  // adds the tab bar named here only where the shell does not already show one.
  return (
    <CoursePageFrame
      tabBar="index"
      header={<SubTop title={course.title} subtitle={subtitle} onBack={onBack} maxWidth={ONE_COLUMN_MAX} />}
    >
      <EmptyState
        kitIcon="archive"
        title={words.downTitle(teacher)}
        body={words.downBody(teacher)}
        action={home && words.ask(teacher)}
        actionVariant="secondary"
        actionIcon="message-circle"
        onAction={() => router.push(toHref(`/community/${home}/dm`))}
      />
      <CertificateCard course={course} home={home} />
      <CourseHelpNote />
      <OtherCourses course={course} home={home} />
    </CoursePageFrame>
  );
}
