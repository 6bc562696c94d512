import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { replyFile } from '../../frame/Reply';
import { personBy } from '../../world/access';
import { pdfPage } from '../../world/pdfPage';
import { indiaDate } from '../indiaDays';
import { allCourses } from '../storedCourses';

on('GET /v1/me/certificates/{code}.pdf', ({ world, me, path }) => {
  const { community, course } =
    allCourses(world).find((each) => each.course.students.get(me.id)?.certificate?.code === path.code) ??
    refuse(404, 'certificate.not_found', 'This is no longer there');
  const { code, issuedAt } = course.students.get(me.id)!.certificate!;
  const lines: [text: string, size: number][] = [
    ['Certificate of completion', 28],
    [me.displayName, 22],
    ['has finished the course', 12],
    [course.title, 18],
    [`Taught by ${personBy(world, community.creatorId).displayName}, ${community.name}`, 12],
    [`${indiaDate(0, Date.parse(issuedAt))}, ${code}`, 10],
  ];
  const printed = lines.map(([text, size], row) => ({ text, size, x: 70, y: 660 - row * 48 }));
  return replyFile(pdfPage(printed), 'application/pdf');
});
