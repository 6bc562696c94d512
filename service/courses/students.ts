import { randomBytes } from 'node:crypto';
import { hasCome } from '../frame/indiaDays';
import {
  endsWithCertificate,
  finishedAt,
  hasByPlanSince,
  learnerAccess,
  newcomer,
  openingsFor,
} from './courseView';
import type { StoredCourse, Student } from './StoredCourse';

/** Whoever comes back goes on where they were. */
export function admit(
  course: StoredCourse,
  personId: string,
  source: string,
  enrolledAt = new Date().toISOString(),
) {
  const { students, expiresAfterDays, certificateEnabled } = course;
  const before = students.get(personId);
  const student: Student = {
    firstAt: enrolledAt,
    progress: new Map(),
    lastActiveAt: null,
    rating: null,
    certificate: null,
    devices: [],
    ...before,
    source,
    enrolledAt,
    accessDays: expiresAfterDays,
    withCertificate: certificateEnabled || before?.withCertificate === true,
    pausedMs: 0,
    endedAt: null,
  };
  // Whoever comes again has paid for the days of the next run, whatever is still open to them.
  student.waits = !openingsFor(course, newcomer(enrolledAt)).some(({ opensAt }) => hasCome(opensAt));
  students.set(personId, student);
  return student;
}

/** The record of someone who has access. Who has it through a plan now is admitted by it now. */
export function learnerOf(course: StoredCourse, personId: string) {
  const student = course.students.get(personId);
  const { source } = learnerAccess(course, personId);
  if (student && (student.source === 'plan' || source !== 'plan')) return student;
  return admit(course, personId, 'plan', hasByPlanSince(course, personId));
}

/** Gives the certificate to someone who has finished, once. */
export function certify(course: StoredCourse, personId: string) {
  const student = course.students.get(personId);
  const issuedAt = finishedAt(course, personId);
  if (student && issuedAt && endsWithCertificate(course, student))
    student.certificate ??= { code: `ZM-${randomBytes(5).toString('hex').toUpperCase()}`, issuedAt };
}
