/*
 * Suggests up to two other courses of the same community under a heading with the teacher's first
 * name. The catalogue is filtered first and the limit applied to what remains, and nothing is
 * drawn when no course is left, which is also the case until the catalogue has loaded.
 */
import { View } from 'react-native';

import type { Course } from '@/contract/courses';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';

import { Mic } from '../frame/captions';
import { ART, Art, type ArtEntry } from '../shelf/Art';
import { OfferRow } from '../shelf/OfferRow';
import { useCatalogue } from '../shelf/useCatalogue';
import { useOpenCourse } from '../shelf/useOpenCourse';

const END_ART: readonly ArtEntry[] = [
  { tone: 'violet', icon: 'music' },
  { tone: 'teal', icon: 'star' },
];

/**
 * Leaves out the course just ended and whatever is not published. Missing catalogue data counts as
 * an empty list.
 */
const useOtherCourses = (communityId: string | undefined, courseId: string) =>
  (useCatalogue(communityId).data ?? []).filter(
    (course) => course.status === 'published' && course.id !== courseId,
  );

interface CourseRowsProps {
  courses: Course[];
  home: string | undefined;
  limit?: number;
  art?: readonly ArtEntry[];
}

function CourseRows({ courses, home, limit, art = ART }: CourseRowsProps) {
  const open = useOpenCourse(home);
  // Without a limit, slice keeps the whole list. The art repeats by position: with two entries,
  // rows 0 and 1 take the first and second, and a row 2 would take the first again. Rows open only
  // when there is a home.
  return courses
    .slice(0, limit)
    .map((course, at) => (
      <OfferRow
        key={course.id}
        course={course}
        leading={<Art art={art[at % art.length]!} size={44} />}
        onOpen={home ? () => open(course) : undefined}
      />
    ));
}

/** Where to go on from a course that is over. Nothing when the community has no other. */
export function OtherCourses({ course, home }: { course: Course; home: string | undefined }) {
  const { nicheB } = useStrings();
  const others = useOtherCourses(home, course.id);
  if (others.length === 0) return null;
  return (
    <View>
      <Mic text={nicheB.ended.others(firstName(course.teacher?.name))} />
      <Card kind="list">
        <CourseRows courses={others} home={home} limit={2} art={END_ART} />
      </Card>
    </View>
  );
}
