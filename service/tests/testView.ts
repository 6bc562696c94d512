import type { Test } from '@/contract/tests';
import { hasBought, soldProduct } from '../money/bought';
import { communityBy, grantOf, isStaff, may, mayRead, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { hasCome, later } from '../frame/indiaDays';
import { seriesOf, type StoredAttempt, type StoredTest, testsOf } from './storedTests';

export function stateOf({ publishedAt, opensAt, closesAt }: StoredTest): Test['state'] {
  if (!publishedAt) return 'draft';
  if (hasCome(closesAt)) return 'closed';
  return opensAt && !hasCome(opensAt) ? 'upcoming' : 'open';
}

/** When the time of a try is over. */
export function endOfTry({ durationS, closesAt }: StoredTest, startedAt: string) {
  const end = later(startedAt, durationS * 1000);
  return closesAt && closesAt < end ? closesAt : end;
}

/** The community, for its people, and for outsiders who have bought a series there. */
export function testsSide(world: World, me: Person, communityId: string) {
  const community = communityBy(world, communityId);
  const hasSeries = seriesOf(community).some(({ productId }) => hasBought(community, productId, me.id));
  return hasSeries ? community : mySide(world, me, communityId);
}

/** Whoever bought it with a series keeps it when it is put elsewhere. */
export const buyersOf = (community: StoredCommunity, { seriesProductId, keptBy = [] }: StoredTest) => [
  ...keptBy.filter(({ productId, personId }) => hasBought(community, productId, personId)),
  ...(seriesProductId ? soldProduct(community, seriesProductId).buyers : []).map(
    ({ personId, boughtAt }) => ({
      personId,
      boughtAt,
      productId: seriesProductId!,
    }),
  ),
];

const isBought = (community: StoredCommunity, test: StoredTest, who: string) =>
  buyersOf(community, test).some(({ personId }) => personId === who);

/** Whoever of the team has bought a test takes it like anybody else, unless they run the classes, too. */
export const runsTest = (community: StoredCommunity, test: StoredTest, who: string) =>
  isStaff(community, who) && (may(community, who, 'courses.manage') || !isBought(community, test, who));

/** Whoever of the team could read the answers has no rank, also where they bought the test later on. */
function isRanked(community: StoredCommunity, test: StoredTest, who: string, handedInAt?: string | null) {
  const since = grantOf(community, who)?.since ?? '';
  if (!isStaff(community, who) || (handedInAt && handedInAt < since)) return true;
  const canRead = (boughtAt: string) => boughtAt > since && boughtAt > test.createdAt;
  const mine = buyersOf(community, test).filter(({ personId }) => personId === who);
  return !runsTest(community, test, who) && mine.some(({ boughtAt }) => !canRead(boughtAt));
}

/** In a series that they take, a test of their own would be closed to them. */
export const takesSeries = (community: StoredCommunity, productId: string, who: string) =>
  isStaff(community, who) && !may(community, who, 'courses.manage') && hasBought(community, productId, who);

/** All that are out, for members; outsiders have only those that they bought. */
export const testsSeenBy = (community: StoredCommunity, readerId: string) =>
  testsOf(community).filter(
    (test) =>
      runsTest(community, test, readerId) ||
      (test.publishedAt &&
        (isBought(community, test, readerId) ||
          (membershipOf(community, readerId) &&
            (!test.groupId ||
              community.groups.some(
                (group) => group.id === test.groupId && mayRead(community, group, readerId),
              ))))),
  );

/** The tests of a series. Whoever has bought one with it finds it there also once it was put elsewhere. */
export const testsIn = (community: StoredCommunity, productId: string, readerId: string) =>
  testsSeenBy(community, readerId).filter(
    (test) =>
      test.seriesProductId === productId ||
      buyersOf(community, test).some((buyer) => buyer.personId === readerId && buyer.productId === productId),
  );

export const isPaid = (community: StoredCommunity, productId: string | null): productId is string =>
  seriesOf(community).some((series) => series.productId === productId && series.pricePaise);

export const isLocked = (community: StoredCommunity, productId: string | null, readerId: string) =>
  isPaid(community, productId) && !isStaff(community, readerId) && !hasBought(community, productId, readerId);

export const isTestLocked = (community: StoredCommunity, test: StoredTest, readerId: string) =>
  isLocked(community, test.seriesProductId, readerId) &&
  !isBought(community, test, readerId) &&
  !test.attempts.some(({ personId, wasFree }) => personId === readerId && wasFree);

/** Whether somebody who has handed in, or practises, may see the right answers by now. */
export const mayHaveAnswers = (community: StoredCommunity, test: StoredTest, readerId: string) =>
  runsTest(community, test, readerId) ||
  test.showAnswers === 'after_submit' ||
  (test.showAnswers === 'after_close' && stateOf(test) === 'closed');

/** The team may try a test, and go on writing it. */
export const isTaken = (community: StoredCommunity, test: StoredTest) =>
  test.attempts.some(({ practice, personId }) => !practice && !runsTest(community, test, personId));

/** Everybody's first one, once it is in. */
export const rankedAttempts = (community: StoredCommunity, test: StoredTest) =>
  test.attempts.filter(
    ({ attemptNo, practice, submittedAt, personId }) =>
      attemptNo === 1 && !practice && submittedAt && isRanked(community, test, personId, submittedAt),
  );

export const rankedScores = (community: StoredCommunity, test: StoredTest) =>
  rankedAttempts(community, test).flatMap(({ score }) => score ?? []);

export function scoreOf(community: StoredCommunity, test: StoredTest, attempt: StoredAttempt) {
  const { attemptNo, score, personId, submittedAt } = attempt;
  const isHeldBack = test.rankAfterClose && !hasCome(test.closesAt);
  if (score === null || attemptNo > 1 || isHeldBack || !isRanked(community, test, personId, submittedAt))
    return { score, rank: null };
  return { score, rank: rankedScores(community, test).filter((other) => other > score).length + 1 };
}

/** What somebody has handed in, other than to practise. */
const triesOf = ({ attempts }: StoredTest, who: string) =>
  attempts.filter(({ personId, submittedAt, practice }) => personId === who && submittedAt && !practice);

/** Members who have taken a test find their result also once they are out of its group. */
export function testsListed(community: StoredCommunity, readerId: string) {
  const seen = testsSeenBy(community, readerId);
  const hasResult = (test: StoredTest) =>
    test.kind === 'series' && test.publishedAt && triesOf(test, readerId).length > 0;
  const isIn = membershipOf(community, readerId) !== undefined;
  return testsOf(community).filter((test) => seen.includes(test) || (isIn && hasResult(test)));
}

export function testRow(community: StoredCommunity, test: StoredTest, readerId: string): Test {
  const { id, title, kind, durationS, marking, opensAt, closesAt, publishedAt, createdAt, groupId } = test;
  const { seriesProductId, platformUnlisted, rankAfterClose } = test;
  const tries = triesOf(test, readerId);
  const [first] = tries;
  const questionCount = test.questions.length;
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
    locked: isTestLocked(community, test, readerId),
    ...(isStaff(community, readerId) &&
      !runsTest(community, test, readerId) && {
        asTaker: { ranked: isRanked(community, test, readerId) },
      }),
    attempted: !!first,
    mine: first ? scoreOf(community, test, first) : null,
    lastAttemptId: tries.at(-1)?.id ?? null,
    maxScore: questionCount * marking.correct,
    seriesPlace: seriesProductId ? { position: inSeries.indexOf(test) + 1 } : null,
  };
}
