/*
 * Works out what a reader may know of a test: whether they see it, its state, whether it is
 * locked, and their score and rank. testRow puts these together into one row for a list. State and
 * rank are computed from the stored times and attempts at each call, so a row can change with the
 * clock alone. Staff pass the checks for drafts, groups, payment and answers.
 */
import type { Test } from '@/contract/tests';
import { hasBought } from '../creators/sales';
import { isStaff, mayRead } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { hasCome } from './indiaDays';
import { seriesOf, type StoredAttempt, type StoredTest, testsOf } from './storedTests';

/**
 * The order decides: a draft stays a draft whatever its times, and closing wins over opening.
 * Without opensAt a published test is open at once.
 */
export function stateOf({ publishedAt, opensAt, closesAt }: StoredTest): Test['state'] {
  if (!publishedAt) return 'draft';
  if (hasCome(closesAt)) return 'closed';
  return opensAt && !hasCome(opensAt) ? 'upcoming' : 'open';
}

/**
 * Staff see drafts too. For others a test with a groupId needs a group that still exists and that
 * they may read.
 */
export const testsSeenBy = (community: StoredCommunity, readerId: string) =>
  testsOf(community).filter(
    ({ publishedAt, groupId }) =>
      isStaff(community, readerId) ||
      (publishedAt &&
        (!groupId ||
          community.groups.some((group) => group.id === groupId && mayRead(community, group, readerId)))),
  );

/**
 * Only a series with a price locks. With a price of 0 or none, or with no series for the product,
 * the test is free to take.
 */
export const isLocked = (community: StoredCommunity, productId: string | null, readerId: string) =>
  seriesOf(community).some(
    (series) =>
      series.productId === productId &&
      series.pricePaise &&
      !isStaff(community, readerId) &&
      !hasBought(community, series.productId, readerId),
  );

/** Whether somebody who has handed in, or practises, may see the right answers by now. */
export const mayHaveAnswers = (community: StoredCommunity, test: StoredTest, readerId: string) =>
  isStaff(community, readerId) ||
  test.showAnswers === 'after_submit' ||
  (test.showAnswers === 'after_close' && stateOf(test) === 'closed');

/** Everybody's first one, once it is in. */
export const rankedAttempts = ({ attempts }: Pick<StoredTest, 'attempts'>) =>
  attempts.filter(({ attemptNo, practice, submittedAt }) => attemptNo === 1 && !practice && submittedAt);

/**
 * Drops attempts that have no score yet, while a score of 0 stays in.
 */
export const rankedScores = ({ attempts }: StoredTest) =>
  rankedAttempts({ attempts }).flatMap(({ score }) => score ?? []);

export function scoreOf(test: StoredTest, { attemptNo, score }: StoredAttempt) {
  const isHeldBack = test.rankAfterClose && !hasCome(test.closesAt);
  // The score is still given when the rank is not. Equal scores share a rank: among 90, 80, 80 and
  // 70, both 80s have one above them and rank 2, and 70 ranks 4.
  if (score === null || attemptNo > 1 || isHeldBack) return { score, rank: null };
  return { score, rank: rankedScores(test).filter((other) => other > score).length + 1 };
}

export function testRow(community: StoredCommunity, test: StoredTest, readerId: string): Test {
  const { id, title, kind, durationS, marking, opensAt, closesAt, publishedAt, createdAt, groupId } = test;
  const { seriesProductId, platformUnlisted, rankAfterClose } = test;
  const first = test.attempts.find(
    ({ personId, submittedAt, practice }) => personId === readerId && submittedAt && !practice,
  );
  const questionCount = test.questions.length;
  // Counted over all tests of the series, drafts included, so a member may see places 1 and 3.
  // indexOf compares objects: a copy of the test would get place 0.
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
