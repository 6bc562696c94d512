import type { Test, TestSeries } from '@/contract/tests';
import { dotted } from '@/core/format/dotted';
import type { Strings } from '@/strings/Strings';

import { num, scoreText, soonLabel } from '../frame/testLabels';

interface LineOptions {
  staff: boolean;
  locale: string;
  series: readonly TestSeries[];
  now?: number;
}

/** What a row says about a test. */
export function testLine(
  test: Test,
  { tests, nicheA: { tests: words } }: Strings,
  { staff, locale, series, now }: LineOptions,
) {
  const { state, mine, opensAt, closesAt } = test;
  const questions = tests.questions(test.questionCount);
  const minutes = tests.minutes(test.durationS);
  if (staff) return test.publishedAt ? dotted(questions, minutes) : words.rowDraft(questions, minutes);
  if (test.locked)
    return words.rowLocked(
      series.find(({ productId }) => productId === test.seriesProductId)?.name ?? tests.series,
    );
  if (test.attempted)
    return typeof mine?.score === 'number'
      ? words.rowAttempted(scoreText(mine.score, test.marking), num(test.maxScore), mine.rank)
      : words.rowAttemptedNoScore;
  if (state === 'upcoming' && opensAt) return words.rowOpens(soonLabel(opensAt, locale, now));
  if (state === 'closed')
    return closesAt ? words.rowClosed(soonLabel(closesAt, locale, now)) : words.rowClosedNoDate;
  return words.rowNew(questions, minutes);
}

const turnOf = ({ attempted, state }: Test) => {
  if (attempted) return 2;
  return state === 'open' ? 0 : state === 'upcoming' ? 1 : 2;
};

/** What can be taken now first, then what is to come, the soonest first. */
export const openFirst = (tests: readonly Test[]) =>
  tests.toSorted(
    (a, b) =>
      turnOf(a) - turnOf(b) ||
      (turnOf(a) === 1 ? Date.parse(a.opensAt ?? '') - Date.parse(b.opensAt ?? '') || 0 : 0),
  );

/** The reader's own first, then those with most tests. */
export const seriesOrder = (series: readonly TestSeries[]) =>
  series.toSorted((a, b) => Number(a.locked) - Number(b.locked) || b.testCount - a.testCount);
