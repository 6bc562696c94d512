import { addDays, indiaDate, indiaDay } from '@/contract/agreed/indiaDates';
import type { Test } from '@/contract/tests';

const DAY = 86_400_000;

type Dated = Pick<Test, 'opensAt' | 'publishedAt' | 'createdAt'>;
type Quiz = Dated & Pick<Test, 'attempted' | 'mine'>;

const momentOf = ({ opensAt, publishedAt, createdAt }: Dated) =>
  Date.parse(opensAt ?? publishedAt ?? createdAt);

export const newestFirst = <Told extends Dated>(tests: readonly Told[]) =>
  tests.toSorted((a, b) => momentOf(b) - momentOf(a));

/** When the next quiz comes: the one that is set, else at the hour of the last one. */
export function nextQuiz(quizzes: readonly Quiz[], now: number): number | null {
  const moments = quizzes.map(momentOf);
  const ahead = moments.filter((moment) => moment > now);
  if (ahead.length > 0) return Math.min(...ahead);
  if (moments.length === 0) return null;
  const last = Math.max(...moments);
  return last + (Math.floor((now - last) / DAY) + 1) * DAY;
}

/** Days in a row with a quiz taken, up to today or yesterday. */
export function quizStreak(quizzes: readonly Quiz[], now: number) {
  const taken = new Set(
    quizzes.filter(({ attempted, mine }) => attempted || mine).map((quiz) => indiaDay(momentOf(quiz))),
  );
  const today = indiaDay(now);
  const start = taken.has(today) ? today : today - 1;
  let streak = 0;
  while (taken.has(start - streak)) streak += 1;
  return streak;
}

type Published = Pick<Test, 'kind' | 'opensAt' | 'publishedAt'>;

export const quizOfToday = <Told extends Published>(tests: readonly Told[], now: number) =>
  tests.find(
    ({ kind, opensAt, publishedAt }) =>
      kind === 'daily_quiz' && publishedAt && indiaDay(Date.parse(opensAt ?? publishedAt)) === indiaDay(now),
  );

/** The next 7 in the morning in India, wherever the phone is. */
export function nextSevenAm(now: Date) {
  const sevenOn = (day: string) => new Date(`${day}T07:00:00+05:30`);
  const today = indiaDate(now.getTime());
  return sevenOn(today) > now ? sevenOn(today) : sevenOn(addDays(today, 1));
}
