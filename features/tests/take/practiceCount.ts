import type { TestSubject } from '@/contract/tests';

const MOST_OF_A_SUBJECT = 20;

/** Without a chosen subject all count. */
export const practiceCount = (subjects: readonly TestSubject[], chosen: readonly string[]) =>
  subjects
    .filter(({ subject }) => chosen.length === 0 || chosen.includes(subject))
    .reduce((sum, { questions }) => sum + Math.min(questions, MOST_OF_A_SUBJECT), 0);
