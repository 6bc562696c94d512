import type { PracticeWish } from '@/contract/tests';

export interface TakeParams {
  practice?: string;
  /** "*" stands for no single subject. */
  subject?: string;
  /** Practises without a single subject. */
  whole?: string;
  only?: string;
  /** With "|" between them. */
  subjects?: string;
  timed?: string;
  reveal?: string;
}

export const choosesPractice = ({ practice, subject, whole }: TakeParams) =>
  Boolean(practice && !subject && !whole);

/** None for an attempt that counts. */
export function practiceWish({
  practice,
  subject,
  only,
  subjects = '',
  timed,
  reveal,
}: TakeParams): PracticeWish | null {
  if (!practice) return null;
  const names = [...subjects.split('|').filter(Boolean), ...(subject && subject !== '*' ? [subject] : [])];
  return {
    only: only === 'wrong' || only === 'skipped' ? only : 'all',
    timed: timed !== '0',
    revealEach: reveal === '1',
    ...(names.length > 0 && { subjects: names }),
  };
}
