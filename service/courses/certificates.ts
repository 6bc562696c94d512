import { indiaDate } from '@/contract/agreed/indiaDates';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { replyFile } from '../frame/Reply';
import { personBy } from '../world/access';
import { NO_LONGER_HERE } from '../world/names';
import { printPage } from '../world/pdfPage';
import { allCourses } from './storedCourses';

/** The page is 40 letters of size 18 wide, and fewer larger ones. */
const inLines = (text: string, size: number) =>
  text.match(new RegExp(String.raw`\S.{0,${Math.floor(720 / size) - 1}}(?!\S)|\S+`, 'g')) ?? [text];

on('GET /v1/me/certificates/{code}.pdf', async ({ world, me, path }) => {
  const [found] = allCourses(world).flatMap(({ community, course }) => {
    const certificate = course.students.get(me.id)?.certificate;
    return certificate?.code === path.code ? { ...certificate, community, title: course.title } : [];
  });
  if (!found) return refuse(404, 'certificate.not_found', 'This is no longer there');
  const { community, title, issuedAt } = found;
  // Whose account is gone is not named any more.
  const teacher = personBy(world, community.creatorId).displayName;
  const by = teacher === NO_LONGER_HERE ? community.name : `${teacher}, ${community.name}`;
  const lines: [text: string, size: number][] = [
    ['Certificate of completion', 28],
    [me.displayName, 22],
    ['has finished the course', 12],
    [title, 18],
    [`With ${by}`, 12],
    [`${indiaDate(Date.parse(issuedAt))}, ${path.code}`, 10],
  ];
  const printed = lines
    .flatMap(([text, size]) => inLines(text, size).map((line) => ({ text: line, size })))
    .map((line, row) => ({ ...line, x: 70, y: 660 - row * 48 }));
  return replyFile(await printPage(printed), 'application/pdf');
});
