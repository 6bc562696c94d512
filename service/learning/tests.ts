/*
 * Answers three reads about tests: the list of a community, one test with the reader's own
 * attempts, and the test series with their tests. Each handler first gets the community through
 * mySide, then narrows its tests with testsSeenBy before anything is shown. testRow builds the
 * common part of every answer, and the single test adds attempts and scores to it. Nothing here
 * writes to the store.
 */
import type { Test, TestDetail } from '@/contract/tests';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasBought, soldProduct } from '../creators/sales';
import { isStaff, mayRead, mySide } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { hasCome } from './indiaDays';
import { seriesOf, type StoredAttempt, type StoredTest, testsOf } from './storedTests';

/**
 * Times are compared at each request, so a test opens and closes without anything being saved.
 */
function stateOf({ publishedAt, opensAt, closesAt }: StoredTest): Test['state'] {
  if (!publishedAt) return 'draft';
  if (hasCome(closesAt)) return 'closed';
  return opensAt && !hasCome(opensAt) ? 'upcoming' : 'open';
}

/**
 * Used by all three routes, so that a draft or a test of a closed group stays out of the lists,
 * the counts and the single view alike.
 */
const testsSeenBy = (community: StoredCommunity, readerId: string) =>
  testsOf(community).filter(
    ({ publishedAt, groupId }) =>
      isStaff(community, readerId) ||
      (publishedAt &&
        (!groupId ||
          community.groups.some((group) => group.id === groupId && mayRead(community, group, readerId)))),
  );

/**
 * A product that no series here sells matches nothing, which leaves the test unlocked.
 */
const isLocked = (community: StoredCommunity, productId: string | null, readerId: string) =>
  seriesOf(community).some(
    (series) =>
      series.productId === productId &&
      series.pricePaise &&
      !isStaff(community, readerId) &&
      !hasBought(community, series.productId, readerId),
  );

/**
 * One score for each first attempt that has one. Later attempts can't push others down the
 * ranking.
 */
const rankedScores = ({ attempts }: StoredTest) =>
  attempts.flatMap(({ attemptNo, score }) => (attemptNo === 1 ? (score ?? []) : []));

function scoreOf(test: StoredTest, { attemptNo, score }: StoredAttempt) {
  const isHeldBack = test.rankAfterClose && !hasCome(test.closesAt);
  // The null check comes first because the comparison below needs a number. A held back rank is
  // null until closesAt has come.
  if (score === null || attemptNo > 1 || isHeldBack) return { score, rank: null };
  // Counts only better scores, so a tie shares the better rank: with 70, 60 and 60, both 60s rank
  // 2.
  return { score, rank: rankedScores(test).filter((other) => other > score).length + 1 };
}

function testRow(community: StoredCommunity, test: StoredTest, readerId: string): Test {
  const { id, title, kind, durationS, marking, opensAt, closesAt, publishedAt, createdAt, groupId } = test;
  const { seriesProductId, platformUnlisted, rankAfterClose } = test;
  // An attempt that is still being written doesn't count as attempted.
  const first = test.attempts.find(({ personId, submittedAt }) => personId === readerId && submittedAt);
  // Subjects of 30 and 20 questions make 50; at 4 marks for a correct one, maxScore is 200.
  const questionCount = test.subjects.reduce((sum, { questions }) => sum + questions, 0);
  // Takes in tests which the reader can't see, so places stay the same for everybody.
  const inSeries = testsOf(community).filter((each) => each.seriesProductId === seriesProductId);
  return {
    id,
    title,
    kind,
    durationS,
    marking,
    opensAt,
    closesAt,
    publishedAt,
    createdAt,
    groupId,
    seriesProductId,
    platformUnlisted,
    rankAfterClose,
    questionCount,
    state: stateOf(test),
    locked: isLocked(community, seriesProductId, readerId),
    attempted: !!first,
    mine: first ? scoreOf(test, first) : null,
    maxScore: questionCount * marking.correct,
    seriesPlace: seriesProductId ? { position: inSeries.indexOf(test) + 1 } : null,
  };
}

on('GET /v1/communities/{communityId}/tests', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return { tests: testsSeenBy(community, me.id).map((test) => testRow(community, test, me.id)) };
});

on('GET /v1/communities/{communityId}/tests/{testId}', ({ world, me, path }): TestDetail => {
  const community = mySide(world, me, path.communityId);
  // Searches only what the reader may see, so a hidden test gets the same 404 as one that doesn't
  // exist.
  const test =
    testsSeenBy(community, me.id).find(({ id }) => id === path.testId) ??
    refuse(404, 'test.not_found', 'This is no longer there');
  const { instructions, details, shuffle, showAnswers, subjects, seriesProductId } = test;
  const mine = test.attempts.filter(({ personId }) => personId === me.id);
  // Unscored attempts go first, which is what makes the score! below hold. The sort is stable, so
  // of two equal scores the earlier stored one is best. Without any score, best is undefined and
  // myBest null.
  const [best] = mine.filter(({ score }) => score !== null).toSorted((a, b) => b.score! - a.score!);
  const scores = rankedScores(test);
  // topScore needs its length check, as Math.max of nothing is -Infinity. myBest may lack a rank:
  // with 60 at first and 75 at the second attempt it shows 75 and null.
  return {
    ...testRow(community, test, me.id),
    instructions,
    details,
    shuffle,
    showAnswers,
    subjects,
    myAttempts: mine.map((attempt) => {
      const { id, attemptNo, submittedAt } = attempt;
      // Only the first attempt is marked as ranked, the same rule as in rankedScores.
      return { id, attemptNo, submittedAt, ranked: attemptNo === 1, ...scoreOf(test, attempt) };
    }),
    inProgressAttemptId: mine.find(({ submittedAt }) => !submittedAt)?.id ?? null,
    rankedAttempts: scores.length,
    topScore: scores.length > 0 ? Math.max(...scores) : null,
    myBest: best ? scoreOf(test, best) : null,
    series: seriesProductId ? { productId: seriesProductId } : null,
  };
});

on('GET /v1/communities/{communityId}/test-series', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  // A series that is no longer active stays visible to staff and to those who bought it.
  const shown = seriesOf(community).filter(
    ({ status, productId }) =>
      status === 'active' || isStaff(community, me.id) || hasBought(community, productId, me.id),
  );
  const series = shown.map((each) => {
    // testCount comes from this narrowed list, so staff may get a higher number than a member
    // does.
    const tests = testsSeenBy(community, me.id).filter(
      ({ seriesProductId }) => seriesProductId === each.productId,
    );
    // The stored fields come first, so that the computed ones win where names are the same.
    return {
      ...each,
      buyers: soldProduct(community, each.productId).buyers.length,
      testCount: tests.length,
      tests: tests.map((test) => testRow(community, test, me.id)),
      locked: isLocked(community, each.productId, me.id),
    };
  });
  return { series };
});
