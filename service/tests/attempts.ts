/*
 * Runs attempts at tests from start to ranking. Starting or practising puts a stored attempt on
 * the test's own list, and answers, scores and the closing time are then written onto that same
 * object. Closing goes through one function, whether it comes from the submit call, a late answer,
 * a late read or the sweep that runs every second. An attempt that ran out of time can still take
 * delayed answers for a while, and is then scored again. The rank lists are built afresh from the
 * stored scores on each request.
 */
import type {
  AttemptResult,
  PracticeWish,
  RankRow,
  StoredQuestion,
  TestAttempt,
  TestRanks,
} from '@/contract/tests';
import { checkOneOf, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isStaff, membershipOf, personBy } from '../world/access';
import { aliasOf, nameTo } from '../world/names';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { questionsOf } from './countAgain';
import { hasCome, later } from '../frame/indiaDays';
import { type StoredAttempt, type StoredTest, testsOf } from './storedTests';
import { testBy } from './tests';
import { revealOf, reviewOf, rightFor, scoreOf as marksOf, subjectScores } from './testRules';
import {
  endOfTry,
  isPaid,
  isTestLocked,
  mayHaveAnswers,
  rankedAttempts,
  runsTest,
  scoreOf,
  stateOf,
  testsIn,
  testsSide,
} from './testView';

const TEST = '/v1/communities/{communityId}/tests/{testId}';
const ATTEMPT = '/v1/communities/{communityId}/attempts/{attemptId}';

const MOST_OF_A_SUBJECT = 20;

/** An answer that was given in time may be on its way for so long on a weak network. */
const ON_ITS_WAY_MS = 10_000;
/** One that found no network waits on its phone, whose test has ended by itself. */
const KEPT_MS = 3_600_000;
/**
 * An attempt without an end never runs out. One that ends at 10:00:00 counts as over ten seconds
 * later, which leaves room for answers still on their way.
 */
const isTimeUp = ({ endsAt }: StoredAttempt) => endsAt !== null && hasCome(later(endsAt, ON_ITS_WAY_MS));

/**
 * Draws one random key per item before sorting, so the comparisons stay consistent during the
 * sort. The list passed in keeps its order.
 */
const shuffled = <Item>(items: Item[]): Item[] =>
  items
    .map((item) => ({ item, by: Math.random() }))
    .toSorted((a, b) => a.by - b.by)
    .map(({ item }) => item);

/**
 * Copies only id, body and options of a question, so the right answer and explanation don't go out
 * with a running attempt. A question without a stored answer simply gets no further fields.
 */
const attemptView = (test: StoredTest, attempt: StoredAttempt): TestAttempt => ({
  id: attempt.id,
  serverNow: new Date().toISOString(),
  endsAt: attempt.endsAt,
  questions: questionsOf(test, attempt).map(({ id, body, options }) => ({
    id,
    body,
    options,
    ...attempt.answers.get(id),
  })),
});

/**
 * Stores a new attempt whose defaults are those of a ranked one. What is passed in `more` is
 * spread last and so wins, which is how practice sets its own number, questions and end.
 */
function begin(
  community: StoredCommunity,
  test: StoredTest,
  me: Person,
  more: Partial<StoredAttempt>,
): StoredAttempt {
  const startedAt = new Date().toISOString();
  const taken = test.attempts.filter(({ personId, practice }) => personId === me.id && !practice);
  // The ids and their order are fixed here, so a reload shows the same paper even when it was
  // shuffled.
  const ids = test.questions.map(({ id }) => id);
  return keep(test.attempts, {
    id: nextId(),
    personId: me.id,
    attemptNo: taken.length + 1,
    startedAt,
    endsAt: endOfTry(test, startedAt),
    submittedAt: null,
    score: null,
    answers: new Map(),
    questionIds: test.shuffle ? shuffled(ids) : ids,
    wasFree: !isPaid(community, test.seriesProductId),
    ...more,
  });
}

on(`POST ${TEST}/attempts`, ({ world, me, path }) => {
  const { community, test } = testBy(world, me, path);
  if (isTestLocked(community, test, me.id)) refuse(403, 'tests.locked', 'Buy the series first');
  const mine = test.attempts.filter(({ personId, practice }) => personId === me.id && !practice);
  // Also one whose time has just run out: it is handed in, and no other begins.
  const running = mine.find(({ submittedAt }) => !submittedAt);
  // Asked before the state of the test, so whoever began in time can go on after it closes, and a
  // repeated request gets the same attempt instead of a second one.
  if (running) return attemptView(test, running);
  const state = stateOf(test);
  if (state === 'upcoming' || state === 'draft')
    refuse(409, 'tests.not_open', 'This test has not opened yet');
  if (state === 'closed') refuse(409, 'tests.closed', 'This test is closed');
  // Other kinds may be taken again, each time with the next attempt number.
  if (test.kind === 'daily_quiz' && mine.length > 0) refuse(409, 'tests.taken', 'You have taken this test');
  return attemptView(test, begin(community, test, me, {}));
});

/** Those of the last attempt that were wrong, or left out. */
function toPractise(test: StoredTest, me: Person, { only, subjects = [] }: PracticeWish) {
  // With a closed test that this person never handed in there is no last attempt: every choice is
  // then null, so 'skipped' yields all questions and 'wrong' none.
  const last = test.attempts.findLast(
    ({ personId, practice, submittedAt }) => personId === me.id && !practice && submittedAt,
  );
  const all = test.questions.filter((question) => {
    const { id, subject = 'General' } = question;
    const choice = last?.answers.get(id)?.choice ?? null;
    const isWrong = choice !== null && choice !== rightFor(question, choice);
    const fits = only === 'all' || (only === 'skipped' ? choice === null : isWrong);
    // An empty list of subjects means no limit by subject.
    return fits && (subjects.length === 0 || subjects.includes(subject));
  });
  // Practice is short: some of each subject, those first that were answered least often, so that all have their turn.
  const mine = test.attempts.filter(({ personId }) => personId === me.id);
  // Counts over all attempts of this person, practice included; a stored answer with a null choice
  // doesn't count.
  const timesAnswered = ({ id }: StoredQuestion) =>
    mine.filter(({ answers }) => (answers.get(id)?.choice ?? null) !== null).length;
  // The sort is stable, so equally often answered questions keep the order of the test. Of 50 in
  // one subject with 20 answered once, the 20 picked come from the 30 never answered.
  const picked = [...Map.groupBy(all, ({ subject = 'General' }) => subject).values()].flatMap((questions) =>
    questions.toSorted((a, b) => timesAnswered(a) - timesAnswered(b)).slice(0, MOST_OF_A_SUBJECT),
  );
  // Filtering once more brings the picked ones, grouped by subject until now, back into the order
  // of the test.
  return all.filter((question) => picked.includes(question));
}

on(`POST ${TEST}/practice`, ({ world, me, path, body }) => {
  const { community, test } = testBy(world, me, path);
  if (isTestLocked(community, test, me.id)) refuse(403, 'tests.locked', 'Buy the series first');
  const hasTaken = test.attempts.some(
    ({ personId, practice, submittedAt }) => personId === me.id && !practice && submittedAt,
  );
  // Before that, practice would give the ranked questions away.
  if (!hasTaken && stateOf(test) !== 'closed') refuse(409, 'tests.not_taken', 'Take the test first');
  // Left out, `timed` counts as true and `revealEach` as false.
  const wish: PracticeWish = {
    only: checkOneOf(body, 'only', ['all', 'wrong', 'skipped']),
    timed: body.timed !== false,
    revealEach: body.revealEach === true,
    subjects: Array.isArray(body.subjects) ? body.subjects : undefined,
  };
  const questionIds = toPractise(test, me, wish).map(({ id }) => id);
  if (questionIds.length === 0) refuse(409, 'tests.nothing_left', 'Nothing is left to practise');
  // Practice gets its share of the test's time: 20 questions out of 60 in a test of 3600 seconds
  // give 1200.
  const seconds = (test.durationS * questionIds.length) / test.questions.length;
  const endsAt = wish.timed ? new Date(Date.now() + seconds * 1000).toISOString() : null;
  // Number 0 sets practice apart from ranked attempts, which count from 1. The ids passed here
  // also replace the shuffled order.
  return attemptView(test, begin(community, test, me, { practice: wish, attemptNo: 0, questionIds, endsAt }));
});

/**
 * Looks through all tests of the community, as the path names no test. Another person's attempt
 * gets the same 404 as one that doesn't exist.
 */
function attemptBy(world: World, me: Person, path: { communityId: string; attemptId: string }) {
  const community = world.communities.find(({ id }) => id === path.communityId);
  for (const test of community ? testsOf(community) : []) {
    const attempt = test.attempts.find(({ id, personId }) => id === path.attemptId && personId === me.id);
    if (community && attempt) return { community, test, attempt };
  }
  return refuse(404, 'attempt.not_found', 'This is no longer there');
}

/**
 * Closes and scores an attempt once; a second call changes nothing, so the callers need not agree
 * on who comes first.
 */
function handIn(test: StoredTest, attempt: StoredAttempt) {
  if (attempt.submittedAt) return;
  // Once the end has passed, the end itself is stored, not the moment of closing: an attempt that
  // ended at 10:00:00 and is closed at 10:00:11 gets 10:00:00. `takesLate` knows by this equality
  // that the time ran out.
  const over = attempt.endsAt && hasCome(attempt.endsAt) ? attempt.endsAt : null;
  attempt.submittedAt = over ?? new Date().toISOString();
  attempt.score = marksOf(questionsOf(test, attempt), attempt.answers, test.marking);
}

/** Nobody has handed it in, and its person has seen no right answer since. */
function takesLate({ attempts }: StoredTest, attempt: StoredAttempt) {
  const { endsAt, submittedAt, isReviewed, personId } = attempt;
  // Late answers stop for good an hour after the end, or as soon as a review has been given out.
  if (!endsAt || submittedAt !== endsAt || isReviewed || hasCome(later(endsAt, KEPT_MS))) return false;
  // Any other attempt that this person started after the end, practice too, also shuts this one.
  // The times are compared as ISO text.
  return !attempts.some((each) => each !== attempt && each.personId === personId && each.startedAt > endsAt);
}

/** By question: on which device it was answered last, and when. */
const lastGiven = keptFor((_attempt: StoredAttempt) => new Map<string, { sessionId: string; at: number }>());

on(`PUT ${ATTEMPT}/answers/{questionId}`, ({ world, me, session, path, body }) => {
  const { community, test, attempt } = attemptBy(world, me, path);
  if (attempt.submittedAt && !takesLate(test, attempt))
    refuse(409, 'attempt.submitted', 'This was handed in already');
  if (isTimeUp(attempt)) {
    // Has to come before the next check, which needs the closing time set. An answer that arrives
    // five minutes after the end thus closes the attempt and is still taken.
    handIn(test, attempt);
    if (!takesLate(test, attempt)) refuse(409, 'attempt.time_up', 'The time is up');
  }
  const question = questionsOf(test, attempt).find(({ id }) => id === path.questionId);
  if (!question) return refuse(404, 'attempt.not_found', 'This is no longer there');
  // Null takes an answer back. Otherwise the choice is an index into the options, at most 3 when
  // there are four.
  const choice =
    body.choice === null ? null : checkWhole(body, 'choice', { max: question.options.length - 1 });
  // The device says how long ago the answer was given, not at what time, so its own clock doesn't
  // matter: 8000 received at 12:00:10 means 12:00:02.
  const at = Date.now() - (body.agoMs === undefined ? 0 : checkWhole(body, 'agoMs'));
  // Between two devices the later answer wins, not the later arrival. With 12:00:05 stored from
  // one, an answer of 12:00:02 from the other is dropped, yet gets an ordinary empty reply.
  const last = lastGiven(attempt).get(question.id);
  // One device sends its own in their order, however long each is on its way.
  if (last && last.sessionId !== session.id && last.at > at) return {};
  lastGiven(attempt).set(question.id, { sessionId: session.id, at });
  attempt.answers.set(question.id, { choice, markedForReview: body.markedForReview === true });
  // `handIn` doesn't score a closed attempt again, so a late answer has to do it here.
  if (attempt.submittedAt) attempt.score = marksOf(questionsOf(test, attempt), attempt.answers, test.marking);
  const reveals = attempt.practice?.revealEach && choice !== null && mayHaveAnswers(community, test, me.id);
  return reveals ? { reveal: revealOf(question, choice) } : {};
});

function resultOf(
  community: StoredCommunity,
  test: StoredTest,
  attempt: StoredAttempt,
  me: Person,
): AttemptResult {
  const questions = questionsOf(test, attempt);
  const isOver = attempt.submittedAt !== null;
  const isReviewed = isOver && mayHaveAnswers(community, test, me.id);
  // Reading a result writes to the attempt: once the review goes out, `takesLate` refuses further
  // answers.
  if (isReviewed) attempt.isReviewed = true;
  return {
    state: isOver ? 'submitted' : 'in_progress',
    ...(!isOver && { run: attemptView(test, attempt) }),
    testId: test.id,
    practice: attempt.practice !== undefined,
    ...(attempt.practice ? { score: attempt.score, rank: null } : scoreOf(community, test, attempt)),
    subjects: isOver ? subjectScores(questions, attempt.answers) : [],
    rankedOf: rankedAttempts(community, test).length,
    ...(isReviewed && { review: reviewOf(test.questions, attempt) }),
  };
}

on(`POST ${ATTEMPT}/submit`, ({ world, me, path }) => {
  const { community, test, attempt } = attemptBy(world, me, path);
  handIn(test, attempt);
  return resultOf(community, test, attempt, me);
});

// Closes an overdue attempt itself instead of waiting for the sweep. One still running comes back
// with its questions and saved answers, so it can be resumed.
on(`GET ${ATTEMPT}`, ({ world, me, path }) => {
  const { community, test, attempt } = attemptBy(world, me, path);
  if (isTimeUp(attempt)) handIn(test, attempt);
  return resultOf(community, test, attempt, me);
});

// Closes attempts whose person never comes back. Those without an end stay open until they are
// submitted.
everySecond(({ communities }) => {
  for (const community of communities)
    for (const test of testsOf(community))
      for (const attempt of test.attempts)
        if (!attempt.submittedAt && isTimeUp(attempt)) handIn(test, attempt);
});

/** Everybody's first score of a test, as far as the reader may know it. */
function scoresFor(community: StoredCommunity, test: StoredTest, me: Person) {
  const isHeldBack = test.rankAfterClose && !hasCome(test.closesAt) && !runsTest(community, test, me.id);
  return isHeldBack
    ? []
    : rankedAttempts(community, test).flatMap(({ personId, score }) =>
        score === null ? [] : [{ personId, score }],
      );
}

/** A test that a group holds is taken under the names that its members read there. */
const hidesNames = ({ groups }: StoredCommunity, { groupId, keepsAlias }: StoredTest) =>
  keepsAlias || groups.some(({ id, settings }) => id === groupId && settings.hiddenIdentities);

function ranksOf(
  world: World,
  community: StoredCommunity,
  me: Person,
  tests: StoredTest[],
  scores: { personId: string; score: number }[],
): TestRanks {
  const seesAll = isStaff(community, me.id);
  // One test that hides names is enough to put the whole list under aliases. Staff read real
  // names, and staff in the list keep theirs.
  const isAliased = !seesAll && tests.some((test) => hidesNames(community, test));
  const nameOf = (who: string) =>
    isAliased && !isStaff(community, who) ? aliasOf(community, who) : nameTo(world, community, who, me);
  const rows = scores
    .flatMap(({ personId, score }): (RankRow & { personId: string })[] => {
      const isMe = personId === me.id;
      // Who has left is shown to nobody but themselves.
      const membershipId = membershipOf(community, personId)?.id ?? (isMe ? me.id : null);
      if (!membershipId) return [];
      // Equal scores share a rank: 90, 80, 80, 70 give 1, 2, 2, 4. It counts over all scores, so
      // people left out of the rows still take up their place.
      const rank = scores.filter((other) => other.score > score).length + 1;
      return [{ membershipId, alias: nameOf(personId), rank, score, isMe, personId }];
    })
    .toSorted((a, b) => a.rank - b.rank);
  const named = rows.filter(({ isMe }) => seesAll || isMe);
  // The person id is needed only to look up names and is removed here, as it would tell who is
  // behind an alias.
  const plain = rows.map(({ personId: _personId, ...row }) => row);
  return {
    rows: plain,
    me: plain.find(({ isMe }) => isMe) ?? null,
    names: Object.fromEntries(
      named.map(({ membershipId, personId }) => {
        const { displayName, avatarKey } = personBy(world, personId);
        return [membershipId, { name: displayName, avatarKey }];
      }),
    ),
  };
}

on(`GET ${TEST}/ranks`, ({ world, me, path }) => {
  const { community, test } = testBy(world, me, path);
  return ranksOf(world, community, me, [test], scoresFor(community, test, me));
});

/** Over all its tests. */
on('GET /v1/communities/{communityId}/test-series/{productId}/ranks', ({ world, me, path }) => {
  const community = testsSide(world, me, path.communityId);
  const tests = testsIn(community, path.productId, me.id);
  const all = tests.flatMap((test) => scoresFor(community, test, me));
  // Adds up per person; a test not taken or still held back adds nothing. Rounding to two decimals
  // removes floating-point remainders, so 0.1 + 0.2 ties with 0.3.
  const sums = [...Map.groupBy(all, ({ personId }) => personId)].map(([personId, scores]) => ({
    personId,
    score: Math.round(scores.reduce((sum, { score }) => sum + score, 0) * 100) / 100,
  }));
  return ranksOf(world, community, me, tests, sums);
});
