/*
 * Puts a card above the usual student page once a course is finished, and other courses below it.
 * The card holds the closing words, then the certificate and the rating row where the course has
 * them.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { courseHref } from '../courseHref';
import type { CourseShown } from '../page/CourseShown';
import { StudentPage } from '../page/StudentPage';
import { CertificateRow } from './CertificateRow';
import { OtherCourses } from './OtherCourses';

/** The certificate and the question for a rating come first; the lessons stay, to be seen again. */
export function CourseFinished(shown: CourseShown) {
  const { course, home } = shown;
  const router = useRouter();
  const { courseEnd, nicheB } = useStrings();
  // An empty endNote counts as none and gives way to the standard line with the lesson count.
  const { id, endNote, lessonCount, canRate, myRating } = course;
  const words = nicheB.courseRate;
  // The certificate code is checked here although the row does so too, so the divided card gets no
  // child for a missing one. The rating row stays after a rating, then showing its stars and
  // whether the name is shown with it, and leads to the same page.
  const above = (
    <Card kind="list" divided>
      <Row
        wrap
        leading={<KitTile icon="trophy" tone="mint" />}
        title={courseEnd.finishedTitle}
        meta={endNote || nicheB.courses.allDone(lessonCount)}
      />
      {course.certificateCode ? <CertificateRow course={course} home={home?.id} /> : null}
      {canRate ? (
        <Row
          chevron
          leading={<KitTile icon="star" />}
          title={myRating ? words.youRated(myRating.stars) : words.row}
          meta={myRating ? (myRating.showName ? words.youRatedShown : words.youRatedMeta) : words.rowMeta}
          onPress={() => router.push(courseHref(home?.id, id, '/rate'))}
        />
      ) : null}
    </Card>
  );
  return <StudentPage {...shown} above={above} below={<OtherCourses course={course} home={home?.id} />} />;
}
