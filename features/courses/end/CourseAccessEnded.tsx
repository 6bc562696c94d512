/*
 * Shows a course whose access has ended: when it ended, the certificate if there is one, the
 * lessons with the progress made, and other courses. What useWayIn returns steers the page. With a
 * way in, the foot carries a button and its price; without one, a note says the course is closed.
 */
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { CourseSebiNote } from '@/features/posts/notices/CourseSebiNote';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Row } from '@/kit/rows/Row';

import { CoursePageFrame } from '../frame/CoursePageFrame';
import type { CourseShown } from '../page/CourseShown';
import { CourseTop, TeacherHead } from '../page/CourseTop';
import { Modules } from '../page/lessonLists';
import { Progress } from '../page/StudentPage';
import { useWayIn } from '../page/useWayIn';
import { CertificateRow } from './CertificateRow';
import { CourseHelpNote } from './CourseTakenDown';
import { OtherCourses } from './OtherCourses';

interface CourseAccessEndedProps extends CourseShown {
  /**
   * Compared as a plain string with course.accessEndsAt to decide on the help note, so it has to
   * be that very value: the same moment written differently would not match.
   */
  endedAt: string;
  onEnrol: () => void;
}

/** How far the learner got, and the way back in while there is one. */
export function CourseAccessEnded({ endedAt, onEnrol, ...shown }: CourseAccessEndedProps) {
  // The whole of shown also goes to CourseTop, so these are picked from it rather than taken out
  // of it.
  const { course, home, onOpen } = shown;
  const { coursePage, courseEnd } = useStrings();
  const way = useWayIn(course, onEnrol);
  // A way with an amount is labelled as enrolling again, any other keeps its own title. Without a
  // way the bar is falsy and the frame leaves out the foot.
  const bar = way && <Button send title={way.amount ? courseEnd.again : way.title} onPress={way.onPress} />;
  return (
    <CoursePageFrame header={<CourseTop {...shown} />} bar={bar} amount={way?.amount} sum={way?.sum}>
      <Card kind="list" divided>
        <Row
          wrap
          leading={<KitTile icon="clock" tone="gold" />}
          title={courseEnd.endedTitle}
          meta={coursePage.ended(shortDate(endedAt))}
        />
        {course.certificateCode ? <CertificateRow course={course} home={home?.id} /> : null}
      </Card>
      {way ? null : <Note tone="meta" kitIcon="archive" text={coursePage.closed} />}
      {!way && endedAt === course.accessEndsAt ? <CourseHelpNote /> : null}
      <TeacherHead course={course} action={<Progress course={course} />} />
      <Modules course={course} onOpen={onOpen} />
      <OtherCourses course={course} home={home?.id} />
      {home ? <CourseSebiNote communityId={home.id} niche={home.niche} /> : null}
    </CoursePageFrame>
  );
}
