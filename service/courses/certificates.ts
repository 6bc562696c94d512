/*
 * Lets students put a name on a certificate of their own and download it as a PDF. Both routes
 * find the certificate by its code among the caller's own student records, and the name that the
 * first one stores is what the second one prints.
 */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { replyFile } from '../frame/Reply';
import { personBy } from '../world/access';
import { NO_LONGER_HERE } from '../world/names';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { printPage } from '../world/pdfPage';
import { allCourses } from './storedCourses';

/** The page is 40 letters of size 18 wide, and fewer larger ones. */
const inLines = (text: string, size: number) =>
  text.match(new RegExp(String.raw`\S.{0,${Math.floor(720 / size) - 1}}(?!\S)|\S+`, 'g')) ?? [text];

/**
 * Looks only at the caller's student record in each course, so a code that belongs to somebody
 * else ends in the same 404 as an unknown one.
 */
function certificateBy(world: World, me: Person, code: string) {
  for (const { community, course } of allCourses(world)) {
    const certificate = course.students.get(me.id)?.certificate;
    if (certificate?.code === code) return { certificate, community, title: course.title };
  }
  return refuse(404, 'certificate.not_found', 'This is no longer there');
}

on('PATCH /v1/me/certificates/{code}', ({ world, me, path, body }) => {
  const name = checkText(body, 'name', { max: 60 });
  certificateBy(world, me, path.code).certificate.name = name;
  return { name };
});

on('GET /v1/me/certificates/{code}.pdf', async ({ world, me, path }) => {
  const { certificate, community, title } = certificateBy(world, me, path.code);
  // As long as no name was stored, the current display name of the account is printed.
  const { issuedAt, name = me.displayName } = certificate;
  // Whose account is gone is not named any more.
  const teacher = personBy(world, community.creatorId).displayName;
  const by = teacher === NO_LONGER_HERE ? community.name : `${teacher}, ${community.name}`;
  const lines: [text: string, size: number][] = [
    ['Certificate of completion', 28],
    [name, 22],
    ['has finished the course', 12],
    [title, 18],
    [`With ${by}`, 12],
    [`${indiaDate(Date.parse(issuedAt))}, ${path.code}`, 10],
  ];
  // Rows are counted after long texts are split, so a title of two lines moves down what follows.
  // Six texts of one line each go from y 660 down to 420.
  const printed = lines
    .flatMap(([text, size]) => inLines(text, size).map((line) => ({ text: line, size })))
    .map((line, row) => ({ ...line, x: 70, y: 660 - row * 48 }));
  return replyFile(await printPage(printed), 'application/pdf');
});
