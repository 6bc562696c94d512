/*
 * Fills the big course card with cover, creator and up to three counts, leaving the action and
 * body to the caller. The lesson count always heads the counts; enrolments and video hours join
 * only when they are worth saying. In plain form the counts and the creator's line go, and the
 * creator is shown big.
 */
import type { ReactNode } from 'react';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { BigCard } from '@/kit/cards/BigCard';
import type { StatItem } from '@/kit/cards/statItem';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { NicheCover } from '@/shell/covers/NicheCover';

import { lessonsOf } from '../outline';

interface CourseHeadProps {
  course: Course;
  creatorName: string;
  creatorPhoto?: string | null;
  creatorLine?: string;
  action?: ReactNode;
  body?: ReactNode;
  /** Without counts and the line under the name. */
  plain?: boolean;
}

const HOUR_S = 3600;

export function CourseHead({
  course,
  creatorName,
  creatorPhoto,
  creatorLine,
  action,
  body,
  plain = false,
}: CourseHeadProps) {
  const { final1121Community: words, coursePage } = useStrings();
  const { lessonCount, enrolled } = course;
  // A lesson without a duration adds 0, so the sum covers only lengths that are known.
  const seconds = lessonsOf(course).reduce((sum, { durationSeconds }) => sum + (durationSeconds ?? 0), 0);
  // Hours are rounded to whole ones: 5400 seconds gives 2 and 5000 gives 1, while 3599 is left out
  // altogether. The Indian locale groups enrolments as in 1,23,456.
  const counts: StatItem[] = [
    { value: lessonCount, label: words.lessonsWord(lessonCount) },
    ...(enrolled > 0
      ? [{ value: enrolled.toLocaleString('en-IN'), label: words.studentsWord(enrolled) }]
      : []),
    ...(seconds >= HOUR_S
      ? [{ value: coursePage.hours(Math.round(seconds / HOUR_S)), label: words.ofVideo }]
      : []),
  ];
  return (
    <BigCard
      kind="course"
      title={course.title}
      cover={{
        uri: publicAssetUrl(course.coverAssetId),
        height: 140,
        under: <NicheCover communityId={course.communityId} w={420} />,
      }}
      by={{
        name: creatorName,
        photoUri: creatorPhoto,
        line: plain ? null : creatorLine,
        under: true,
        big: plain,
      }}
      counts={plain ? undefined : counts}
      action={action}
    >
      {body}
    </BigCard>
  );
}
