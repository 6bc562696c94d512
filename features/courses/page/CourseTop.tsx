/*
 * Fits a course to the two parts that stand at the top of its page: the bar with the title,
 * community and menu, and the head card with the teacher and rating. Callers hand over the course,
 * and the words, fallbacks and photo address are worked out here.
 */
import type { ComponentProps } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { TWO_COLUMNS_MAX } from '../frame/CoursePageFrame';
import { CourseHead } from './CourseHead';
import { CourseMore } from './CourseMore';
import type { CourseShown } from './CourseShown';
import { ratingWords } from './courseWords';

/**
 * The subtitle falls back to the first of the course's communities when the reader has no home.
 * Only full access counts as owned, so the team's level does not.
 */
export function CourseTop({ course, home, onBack, wide }: Omit<CourseShown, 'onOpen'> & { wide?: boolean }) {
  const { coursePage } = useStrings();
  return (
    <SubTop
      title={coursePage.title}
      subtitle={home?.name ?? course.communities[0]?.name}
      onBack={onBack}
      maxWidth={wide ? TWO_COLUMNS_MAX : ONE_COLUMN_MAX}
      right={<CourseMore course={course} home={home?.id} owned={course.access.level === 'full'} />}
    />
  );
}

/** The head card, with the course's teacher and rating. */
export function TeacherHead(props: Omit<ComponentProps<typeof CourseHead>, `creator${string}`>) {
  const { coursePage, nicheB } = useStrings();
  const { teacher } = props.course;
  return (
    <CourseHead
      {...props}
      creatorName={teacher?.name ?? ''}
      creatorPhoto={publicAssetUrl(teacher?.avatarKey)}
      creatorLine={coursePage.teacher + ratingWords(props.course, nicheB.courseRate)}
    />
  );
}
