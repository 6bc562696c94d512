/*
 * Prints a certificate as a PDF for the person who earned it. The route looks the code up with
 * `earned`, first among the courses and then among the challenges of every community, and lays the
 * answer out as six lines of text for `pdfPage`. The page is made anew for each request.
 */
import { certificateOf, challengesOf } from '../../challenges/storedChallenges';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { replyFile } from '../../frame/Reply';
import { personBy } from '../../world/access';
import { pdfPage } from '../../world/pdfPage';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import { indiaDate } from '../indiaDays';
import { allCourses } from '../storedCourses';

/** A course that was finished, or a challenge that was kept up to its last day. */
function earned(world: World, me: Person, code: string) {
  // Only the reader's own record in each course is compared, so a code that belongs to somebody
  // else ends in the 404 below.
  const taught = allCourses(world).find(
    ({ course }) => course.students.get(me.id)?.certificate?.code === code,
  );
  if (taught)
    return {
      community: taught.community,
      what: 'has finished the course',
      title: taught.course.title,
      issuedAt: taught.course.students.get(me.id)!.certificate!.issuedAt,
    };
  for (const community of world.communities)
    for (const challenge of challengesOf(community)) {
      const mine = certificateOf(challenge, me.id);
      if (mine?.code === code)
        return {
          community,
          what: challenge.days === 1 ? 'took part in' : `was there on all ${challenge.days} days of`,
          title: challenge.title,
          issuedAt: mine.issuedAt,
        };
    }
  return refuse(404, 'certificate.not_found', 'This is no longer there');
}

on('GET /v1/me/certificates/{code}.pdf', ({ world, me, path }) => {
  const { community, what, title, issuedAt } = earned(world, me, path.code);
  const lines: [text: string, size: number][] = [
    ['Certificate of completion', 28],
    [me.displayName, 22],
    [what, 12],
    [title, 18],
    [`With ${personBy(world, community.creatorId).displayName}, ${community.name}`, 12],
    [`${indiaDate(0, Date.parse(issuedAt))}, ${path.code}`, 10],
  ];
  // Each row sits 48 lower than the one before: the first at 660, the sixth at 660 - 5 * 48 = 420.
  const printed = lines.map(([text, size], row) => ({ text, size, x: 70, y: 660 - row * 48 }));
  return replyFile(pdfPage(printed), 'application/pdf');
});
