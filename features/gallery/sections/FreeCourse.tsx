/*
 * Lists the lessons of one fixed course with their lock state, and offers a join button while the
 * viewer has no access. The query result feeds both the list and the enrol hook, and a failed
 * enrolment is shown as a toast.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { Text } from '@/kit/text/Text';

import { ruleLine, unlockLine } from '../../courses/drip';
import { lessonIcon } from '../../courses/lessonIcon';
import { useCourseEnrol } from '../../courses/useCourseEnrol';

/** A free course of the local platform, whose last lesson comes a week later. */
const FREE = 'c85b2321-e14c-5643-ad95-7e865bc38b9c';

function Samples() {
  const strings = useStrings();
  const { join } = useSampleWords();
  const course = useQuery(courseQuery(FREE)).data;
  // Runs before the early return because hooks must keep their order, so it has to accept a course
  // that is still undefined.
  const enrol = useCourseEnrol(FREE, course);
  if (!course) return <Text tone="muted">Sign in as a member to see a course.</Text>;
  // Lessons of all modules become one flat list in module order. The text of each is chosen in
  // steps: the unlock line if there is an unlock time, else the drip rule, else the word for the
  // lesson's kind when no rule line comes back.
  return (
    <Sample label={course.title}>
      {course.modules
        .flatMap(({ lessons }) => lessons)
        .map(({ id, title, kind, locked, drip, unlocksAt }) => (
          <Note
            key={id}
            title={title}
            tone={locked ? 'meta' : 'accent'}
            kitIcon={locked ? 'lock' : lessonIcon(kind)}
            text={
              unlocksAt
                ? unlockLine(unlocksAt, strings)
                : (ruleLine(drip, strings) ?? strings.courses.kinds[kind])
            }
          />
        ))}
      {course.access.level === 'none' ? (
        <Button
          title={join}
          onPress={() => enrol.mutate(undefined, { onError: (error) => showToast(error) })}
        />
      ) : null}
    </Sample>
  );
}

export const section: GallerySection = { title: 'Free course', Samples };
