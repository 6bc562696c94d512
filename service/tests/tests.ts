import type { TestDetail, TestSeries } from '@/contract/tests';
import { hasBought, soldProduct } from '../money/bought';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isStaff, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { seriesOf, type StoredSeries, type StoredTest } from './storedTests';
import { countSubjects } from './testRules';
import {
  isLocked,
  isTaken,
  mayHaveAnswers,
  rankedScores,
  scoreOf,
  takesSeries,
  testRow,
  testsIn,
  testsListed,
  testsSeenBy,
  testsSide,
} from './testView';

/*
 * Tests:
 *
 * 1. Whoever has begun a free test goes on with it when it gets a price.
 * 2. Whoever has paid for a test hears when it moves or is taken back, and when it opens for some hours only, also once
 *    it is free.
 * 3. A series that you have bought stays open to you, also after a ban.
 * 4. Only first tries have ranks, and whoever of the team could read the answers has none.
 * 5. Whoever of the team has bought a test takes it like anybody else, unless they run the classes, too.
 * 6. Whoever is taking a test gets its questions as they are corrected and the time that is added, and loses none.
 * 7. An answer that was given in time counts, though the network brings it up to an hour later. Of two devices, the one
 *    that was answered on last counts.
 */

on('GET /v1/communities/{communityId}/tests', ({ world, me, path }) => {
  const community = testsSide(world, me, path.communityId);
  return { tests: testsListed(community, me.id).map((test) => testRow(community, test, me.id)) };
});

export function testBy(world: World, me: Person, path: { communityId: string; testId: string }) {
  const community = testsSide(world, me, path.communityId);
  const test = testsSeenBy(community, me.id).find(({ id }) => id === path.testId);
  if (!test) mySide(world, me, path.communityId);
  return { community, test: test ?? refuse(404, 'test.not_found', 'This is no longer there') };
}

export function testView(community: StoredCommunity, test: StoredTest, me: Person): TestDetail {
  const { instructions, details, shuffle, showAnswers, seriesProductId, correctedAt } = test;
  const mine = test.attempts.filter(({ personId, practice }) => personId === me.id && !practice);
  const [best] = mine.filter(({ score }) => score !== null).toSorted((a, b) => b.score! - a.score!);
  const scores = rankedScores(community, test);
  return {
    ...testRow(community, test, me.id),
    instructions,
    details,
    shuffle,
    showAnswers,
    answersOpen: mayHaveAnswers(community, test, me.id),
    subjects: countSubjects(test.questions),
    myAttempts: mine.map((attempt) => {
      const { id, attemptNo, submittedAt, endsAt } = attempt;
      const ranked = attemptNo === 1;
      return { id, attemptNo, submittedAt, endsAt, ranked, ...scoreOf(community, test, attempt) };
    }),
    inProgressAttemptId: mine.find(({ submittedAt }) => !submittedAt)?.id ?? null,
    rankedAttempts: scores.length,
    isTaken: isTaken(community, test),
    correctedAt,
    topScore: scores.length > 0 ? Math.max(...scores) : null,
    myBest: best ? scoreOf(community, test, best) : null,
    series: seriesProductId ? { productId: seriesProductId } : null,
  };
}

on('GET /v1/communities/{communityId}/tests/{testId}', ({ world, me, path }) => {
  const { community, test } = testBy(world, me, path);
  return testView(community, test, me);
});

export function seriesView(community: StoredCommunity, each: StoredSeries, me: Person): TestSeries {
  const tests = testsIn(community, each.productId, me.id);
  return {
    ...each,
    buyers: soldProduct(community, each.productId).buyers.length,
    testCount: tests.length,
    tests: tests.map((test) => testRow(community, test, me.id)),
    locked: isLocked(community, each.productId, me.id),
    ...(takesSeries(community, each.productId, me.id) && { asTaker: true as const }),
  };
}

on('GET /v1/communities/{communityId}/test-series', ({ world, me, path }) => {
  const community = testsSide(world, me, path.communityId);
  const shown = seriesOf(community).filter(
    ({ status, productId }) =>
      isStaff(community, me.id) ||
      (status === 'active' && membershipOf(community, me.id)) ||
      hasBought(community, productId, me.id),
  );
  return { series: shown.map((each) => seriesView(community, each, me)) };
});
