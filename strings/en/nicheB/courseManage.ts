/*
 * Wording for managing a course: when lessons open, uploading files, archiving, and the list of
 * students, which is spread in from courseStudents.
 */
import { courseStudents } from './courseStudents';

export const courseManage = {
  ...courseStudents,
  dripNowLine: 'Opens as soon as someone joins.',
  dripDaysLine: 'Each student waits this long from the day they join.',
  dripDateLine: 'Opens for everyone on the same day.',
  addOne: 'Add its first lesson',
  empty: 'No lessons yet',
  freePreview: 'Free preview',
  keepIt: 'Keep it',
  moduleName: (number: number, title: string) => `${number} · ${title}`,
  archiveTitle: (title: string) => `Archive “${title}”?`,
  // Tells the creator what archiving does before it is confirmed; the count sits inside the
  // possessive sentence, as in "Its 1 student can't play".
  archiveBody: (students: number) =>
    `It leaves Book & buy and nobody new can buy it. Its ${students === 1 ? '1 student' : `${students} students`} can't play the lessons any more; certificates stay valid.`,
  // Both numbers are in megabytes and shown unrounded, so round them first.
  uploading: (sent: number, total: number) => `Uploading · ${sent} of ${total} MB`,
  uploaded: 'Uploaded',
  noFile: 'No file yet',
  noModules: 'Add a module to the course first.',
  lessonType: 'Quiz',
};
