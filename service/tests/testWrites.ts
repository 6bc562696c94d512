/*
 * Takes in what staff write about tests: the tests themselves, their questions and samples,
 * imported sheets and test series. Most handlers first pass through managed, which settles who may
 * do this and finds the test, and then change the stored object in place. Fields are checked on a
 * copy, so a refusal leaves the test as it was. Once a change bears on marks, scores are counted
 * again, and that has to come after answers have moved with their options. A timer at the end
 * posts daily quizzes into their groups.
 */
import { isDeepStrictEqual } from 'node:util';
import type { StoredQuestion, TestChange, TestMarking, TestQuestion } from '@/contract/tests';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { inHindi } from '../frame/inHindi';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { storeMessage } from '../chat/sendMessage';
import { opensWith } from '../market/opensByItself';
import { sellAsProduct } from '../market/sellAsProduct';
import { groupBy, mustBeStaff, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { openCommunities } from '../world/suspension';
import type { World } from '../world/World';
import { hasCome } from '../frame/indiaDays';
import { countAgain } from './countAgain';
import { LONGEST, readQuestions } from './questionSheet';
import { seriesIds, seriesOf, type StoredTest, testsOf } from './storedTests';
import { addTime, tellMoved, tellTakers } from './tellOfTests';
import { seriesView, testBy, testView } from './tests';
import { buyersOf, isTaken, runsTest, takesSeries } from './testView';

const TEST = '/v1/communities/{communityId}/tests/{testId}';

/**
 * Typed as never, so it can stand as the last branch of an expression without widening the type of
 * the value.
 */
const wrong = (field: string): never => refuseFields({ path: [field], code: 'invalid_value' });

/**
 * Null clears the time. Anything else is brought to one ISO form in UTC, and write relies on that
 * when it compares two times as plain strings.
 */
const timeIn = (field: 'opensAt' | 'closesAt') => (sent: TestChange) => {
  const time = sent[field];
  if (time === null) return null;
  return time && Date.parse(time) ? new Date(time).toISOString() : wrong(field);
};

/**
 * An emptied text is stored as null, the same as one that was cleared.
 */
const text = (field: 'instructions' | 'details', max: number) => (sent: TestChange) =>
  sent[field] === null ? null : checkText(sent, field, { min: 0, max }) || null;

/**
 * NaN fails the range check, and a right answer must earn more than 0. A penalty typed as 0.25 or
 * as -0.25 is stored as -0.25. Taking it from 0 turns 0 into 0 and not -0, which isDeepStrictEqual
 * would see as a changed marking.
 */
function markingOf({ marking }: TestChange): TestMarking {
  const { correct, wrong: less, skipped } = marking ?? {};
  const isMark = (mark: unknown): mark is number => typeof mark === 'number' && Math.abs(mark) <= 1000;
  return isMark(correct) && isMark(less) && isMark(skipped) && correct > 0
    ? // However it is typed, a wrong answer never adds marks.
      { correct, wrong: 0 - Math.abs(less), skipped }
    : wrong('marking');
}

/**
 * The fields that can be checked from what was sent alone. The other three need the community or
 * the present state of the test, so write handles them itself.
 */
type Plain = Exclude<keyof TestChange, 'published' | 'groupId' | 'seriesProductId'>;

/**
 * The -? asks for a check for every plain field, so a field added to the contract does not compile
 * until it has one here.
 */
const CHECKS: { [Field in Plain]-?: (sent: TestChange) => unknown } = {
  title: (sent) => checkText(sent, 'title', { max: 140 }),
  kind: (sent) => checkOneOf(sent, 'kind', ['daily_quiz', 'series']),
  // In seconds: from ten seconds to a whole day.
  durationS: (sent) => checkWhole(sent, 'durationS', { min: 10, max: 86_400 }),
  marking: markingOf,
  shuffle: ({ shuffle }) => shuffle === true,
  showAnswers: (sent) => checkOneOf(sent, 'showAnswers', ['after_submit', 'after_close', 'never']),
  rankAfterClose: ({ rankAfterClose }) => rankAfterClose === true,
  instructions: text('instructions', 5000),
  details: text('details', 20_000),
  opensAt: timeIn('opensAt'),
  closesAt: timeIn('closesAt'),
};

/**
 * All the work is done on next, and test changes only in the last line. A refusal anywhere before
 * that leaves nothing half written.
 */
function write(community: StoredCommunity, test: StoredTest, me: Person, sent: TestChange) {
  // Goes through the known fields and not through the body, so a stray key such as attempts is
  // never copied in. A field left undefined keeps its old value.
  const fields = (Object.keys(CHECKS) as Plain[]).filter((field) => sent[field] !== undefined);
  const next: StoredTest = {
    ...test,
    ...Object.fromEntries(fields.map((field) => [field, CHECKS[field](sent)])),
  };
  // Null takes the test out of its group; an id is looked up in this community first.
  if (sent.groupId !== undefined) next.groupId = sent.groupId && groupBy(community, sent.groupId).id;
  if (sent.seriesProductId !== undefined) {
    // A series that the writer takes as a buyer is refused like an unknown one, as the test would
    // then be closed to them.
    const known = seriesOf(community).some(
      ({ productId }) => productId === sent.seriesProductId && !takesSeries(community, productId, me.id),
    );
    next.seriesProductId =
      sent.seriesProductId === null || known ? sent.seriesProductId : wrong('seriesProductId');
  }
  // Some take a test back first, and put it elsewhere then.
  if (test.publishedAt && (sent.published === false || next.seriesProductId !== test.seriesProductId))
    next.keptBy = buyersOf(community, test);
  // Compared on next, so that sending only one of the two times is still held against the stored
  // other. Equal times are refused, too.
  if (next.opensAt && next.closesAt && next.closesAt <= next.opensAt) wrong('closesAt');
  if (sent.published && next.questions.length === 0)
    refuse(409, 'tests.empty', 'Add a question before you publish');
  if (sent.published === true) {
    // Publishing what is out already keeps its first time. After it was taken back the time is
    // null, and a new one is set.
    next.publishedAt ??= new Date().toISOString();
    next.calledFor = undefined;
  }
  if (sent.published === false) {
    // Takes the opening time from before this change, as the same request may move it. Taking back
    // a draft leaves the earlier value alone.
    if (test.publishedAt) next.calledFor = test.opensAt;
    next.publishedAt = null;
  }
  // The stored object itself is changed, as the community's list holds it. An undefined calledFor
  // is copied as well, which clears the old one.
  Object.assign(test, next);
}

on('POST /v1/communities/{communityId}/tests', ({ world, me, path, body }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const test: StoredTest = {
    id: nextId(),
    title: '',
    kind: 'series',
    durationS: 1200,
    marking: { correct: 1, wrong: 0, skipped: 0 },
    shuffle: false,
    showAnswers: 'after_submit',
    rankAfterClose: false,
    correctedAt: null,
    instructions: null,
    details: null,
    opensAt: null,
    closesAt: null,
    publishedAt: null,
    createdAt: new Date().toISOString(),
    groupId: null,
    seriesProductId: null,
    platformUnlisted: null,
    questions: [],
    samples: [],
    attempts: [],
    postedAt: null,
  };
  // A field left undefined is skipped by write, so a missing title goes in as '' to have it
  // checked, and published is dropped so that a new test starts as a draft. The test is kept only
  // after this, so a refused one is never stored.
  write(community, test, me, { ...body, title: body.title ?? '', published: undefined });
  keep(testsOf(community), test);
  return testView(community, test, me);
});

/**
 * Being staff is not enough: whoever of the team takes this test as a buyer is turned away by
 * runsTest.
 */
function managed(world: World, me: Person, path: { communityId: string; testId: string }) {
  mustBeStaff(world, me, path.communityId);
  const { community, test } = testBy(world, me, path);
  if (!runsTest(community, test, me.id)) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return { community, test };
}

on(`PATCH ${TEST}`, ({ world, me, path, body }) => {
  const { community, test } = managed(world, me, path);
  // Must be taken before write, which changes test in place. A shallow copy will do, as write puts
  // new values in and does not alter the old ones.
  const before = { ...test };
  write(community, test, me, body ?? {});
  // Compared by content, since a marking that was sent is a new object even when its numbers are
  // the same.
  if (!isDeepStrictEqual(test.marking, before.marking)) countAgain(world, community, test, 'marking');
  tellMoved(world, community, before, test);
  addTime(world, community, test);
  return testView(community, test, me);
});

function questionOf(sent: TestQuestion): StoredQuestion {
  const options = sent.options;
  if (!Array.isArray(options) || options.length < 2 || options.length > 6) return wrong('options');
  // Empty extras are left out altogether and not stored as empty strings.
  const more = Object.fromEntries(
    (['explanation', 'subject', 'section'] as const).flatMap((field) =>
      sent[field] ? [[field, checkText(sent, field, { max: LONGEST.more })]] : [],
    ),
  );
  // The answer is a place counted from 0: with four options, 3 is the highest. Callers that
  // correct a question put its old id back over the new one.
  return {
    id: nextId(),
    body: checkText(sent, 'body', { max: LONGEST.body }),
    options: options.map((option) => checkText({ option }, 'option', { max: LONGEST.option })),
    answer: checkWhole(sent, 'answer', { max: options.length - 1 }),
    ...more,
  };
}

/** Whoever has taken the test was asked these questions: their scores stand on them. */
function mustBeUntaken(community: StoredCommunity, test: StoredTest) {
  // Tries for practice, and those of people who run the test, do not count as taken.
  if (isTaken(community, test)) refuse(409, 'tests.in_use', 'People have taken this test already');
}

on(`GET ${TEST}/questions`, ({ world, me, path }) => ({
  questions: managed(world, me, path).test.questions,
}));

on(`POST ${TEST}/questions`, ({ world, me, path, body }) => {
  const { community, test } = managed(world, me, path);
  mustBeUntaken(community, test);
  // Every question is checked before the first is pushed, so one bad question means that none is
  // added.
  test.questions.push(...(body.questions ?? wrong('questions')).map(questionOf));
  return { questions: test.questions };
});

/** As the app names a quiz after its question. */
const titleOf = (question: string) => (question.length <= 140 ? question : `${question.slice(0, 139)}…`);

/**
 * Refuses instead of giving back -1, which with() and toSpliced() would read as the last question.
 */
const placeOf = (questions: StoredQuestion[], questionId: string) => {
  const place = questions.findIndex(({ id }) => id === questionId);
  return place < 0 ? refuse(404, 'tests.question_gone', 'This is no longer there') : place;
};

/**
 * Answers are kept by the place of their option, and go along with its words. Where two read alike and the right one is
 * corrected, whoever chose it stays with it.
 */
function moveAnswers({ attempts }: StoredTest, from: string[], { id, options: to, answer }: StoredQuestion) {
  for (const { answers } of attempts) {
    const given = answers.get(id);
    // Nothing to move for a skipped question, or where the chosen place still reads the same.
    if (!given || given.choice === null || to[given.choice] === from[given.choice]) continue;
    const words = from[given.choice]!;
    // Say '4', '4', '5' becomes '4', '6', '5' with place 1 right. Whoever chose 1 stays there and
    // is right; looking for '4' would move them to 0.
    if (given.choice === answer && from.indexOf(words) !== from.lastIndexOf(words)) continue;
    // When two options swap places, a choice of 0 becomes 1. Where the old words are gone, the
    // choice stays at its place and takes on the new wording.
    const choice = to.indexOf(words);
    if (choice >= 0) answers.set(id, { ...given, choice });
  }
}

on(`PUT ${TEST}/questions/{questionId}`, ({ world, me, path, body }) => {
  const { community, test } = managed(world, me, path);
  const place = placeOf(test.questions, path.questionId);
  const { id, options, body: before } = test.questions[place]!;
  // The old id is kept, as answers and the questionIds of each try refer to it.
  const corrected = { ...questionOf(body), id };
  // Once taken, a question can be reworded or its key corrected, but the number of options is
  // fixed.
  if (isTaken(community, test) && corrected.options.length !== options.length) mustBeUntaken(community, test);
  test.questions = test.questions.with(place, corrected);
  moveAnswers(test, options, corrected);
  // A quiz is called after its question.
  if (test.title === titleOf(before)) test.title = titleOf(corrected.body);
  // Comes after moveAnswers, since choices are scored by their place among the new options.
  countAgain(world, community, test, 'question');
  const isWordedAnew = corrected.body !== before || !isDeepStrictEqual(corrected.options, options);
  if (isWordedAnew) tellTakers(world, community, test, id);
  return corrected;
});

on(`DELETE ${TEST}/questions/{questionId}`, ({ world, me, path }) => {
  const { community, test } = managed(world, me, path);
  // A published test keeps at least one question; a draft may lose its last.
  if (test.publishedAt && test.questions.length === 1)
    refuse(409, 'tests.empty', 'Add a question before you publish');
  test.questions = test.questions.toSpliced(placeOf(test.questions, path.questionId), 1);
  // Tries under way or handed in drop the question as well, so that their list names only
  // questions that exist.
  for (const attempt of test.attempts)
    attempt.questionIds = attempt.questionIds.filter((id) => id !== path.questionId);
  countAgain(world, community, test, 'removed');
  return { ok: true };
});

on(`PUT ${TEST}/samples/{questionId}`, ({ world, me, path, body }) => {
  const { test } = managed(world, me, path);
  const corrected = { ...questionOf(body), id: path.questionId };
  test.samples = test.samples.with(placeOf(test.samples, path.questionId), corrected);
  return corrected;
});

on(`DELETE ${TEST}/samples/{questionId}`, ({ world, me, path }) => {
  const { test } = managed(world, me, path);
  test.samples = test.samples.toSpliced(placeOf(test.samples, path.questionId), 1);
  return { ok: true };
});

// Goes by testBy and not managed: whoever can see the test can read its samples.
on(`GET ${TEST}/samples`, ({ world, me, path }) => ({ questions: testBy(world, me, path).test.samples }));

on(`POST ${TEST}/samples`, ({ world, me, path, body }) => {
  const { test } = managed(world, me, path);
  test.samples.push(...(body.questions ?? wrong('questions')).map(questionOf));
  return { questions: test.samples };
});

on(`POST ${TEST}/questions/import`, ({ world, me, path, body }) => {
  const { community, test } = managed(world, me, path);
  mustBeUntaken(community, test);
  const say = (problem: string) => (me.locale === 'hi' ? inHindi(problem) : problem);
  const { questions, errors } = readQuestions(body, body.hasHeader !== false, say);
  // A dry run reports the same count and errors but adds nothing. Otherwise the questions that
  // could be read go in, even if other rows had errors.
  if (!body.dryRun) test.questions.push(...questions.map(questionOf));
  return { added: questions.length, errors };
});

opensWith.push((community, productId) => seriesIds(community).includes(productId));

on('POST /v1/communities/{communityId}/test-series', ({ world, me, path, body }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const name = checkText(body, 'name', { max: 120 });
  // In paise, so the most is ten lakh rupees.
  const pricePaise = checkWhole(body, 'pricePaise', { max: 100_000_000 });
  const description =
    body.description === undefined ? undefined : checkText(body, 'description', { max: 2000 });
  const productId = sellAsProduct(world, community, {
    productId: null,
    name,
    description,
    pricePaise,
    status: body.publish === true ? 'active' : 'draft',
  });
  seriesIds(community).push(productId);
  return seriesView(
    community,
    seriesOf(community).find((series) => series.productId === productId)!,
    me,
  );
});

// A quiz goes into its group when its time has come, once.
everySecond((world) => {
  for (const community of openCommunities(world))
    for (const test of testsOf(community)) {
      // postedAt marks a quiz as dealt with. Nothing in write clears it, so taking a quiz back and
      // publishing it again does not post it twice.
      if (test.kind !== 'daily_quiz' || test.postedAt || !test.publishedAt || !test.groupId) continue;
      if ((test.opensAt && !hasCome(test.opensAt)) || hasCome(test.closesAt)) continue;
      const group = community.groups.find(({ id }) => id === test.groupId);
      // Set before the group is looked at: a quiz whose group is gone or archived is used up, too,
      // and is not posted if the group comes back.
      test.postedAt = new Date().toISOString();
      if (!group || group.archivedAt) continue;
      const creator = personBy(world, community.creatorId);
      const payload = { title: test.title, quiz: { testId: test.id } };
      const post = { kind: 'text' as const, attachments: [], silent: false, commentsEnabled: true, payload };
      storeMessage({ world, community, group }, creator, post, null);
    }
});
