import type { TestSubject } from '@/contract/tests';

/** "Algebra, geometry": one sentence of names. */
export const subjectNames = (subjects: readonly TestSubject[]) =>
  subjects
    .map(({ subject }) => subject)
    .filter((subject) => subject !== 'General')
    .map((subject, at) => (at === 0 ? subject : subject.toLowerCase()))
    .join(', ');
