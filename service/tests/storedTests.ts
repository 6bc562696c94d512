import type { PracticeWish, StoredQuestion, TestDetail, TestMarking, TestSeries } from '@/contract/tests';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { productsOf } from '../market/storedProducts';
import { demoProductId } from '../market/demoProductList';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoQuestions, quizQuestion } from './demoQuestions';
import type { Answers } from './testRules';

export interface StoredAttempt {
  id: string;
  personId: string;
  /** Only a person's first attempt counts for the ranks. */
  attemptNo: number;
  startedAt: string;
  /** Null without a clock. */
  endsAt: string | null;
  submittedAt: string | null;
  score: number | null;
  answers: Answers;
  /** Its questions, in the order in which this person gets them. */
  questionIds: string[];
  /** Practice stands in no list and in no ranks. */
  practice?: PracticeWish;
  /** The test cost nothing when it began, and stays open to them. */
  wasFree?: boolean;
  /** Its person has read the right answers. */
  isReviewed?: true;
}

type WorkedOut =
  | 'state'
  | 'subjects'
  | 'questionCount'
  | 'maxScore'
  | 'seriesPlace'
  | 'series'
  | 'rankedAttempts'
  | 'isTaken'
  | 'topScore';
type OfReader =
  | 'answersOpen'
  | 'locked'
  | 'asTaker'
  | 'attempted'
  | 'mine'
  | 'lastAttemptId'
  | 'myAttempts'
  | 'inProgressAttemptId'
  | 'myBest';

export interface StoredTest extends Omit<TestDetail, WorkedOut | OfReader> {
  questions: StoredQuestion[];
  samples: StoredQuestion[];
  attempts: StoredAttempt[];
  /** Who had bought it with a series that it was in before, and keeps it. */
  keptBy?: { personId: string; productId: string; boughtAt: string }[];
  /** The start that people had read when it was taken back, until it is out again. */
  calledFor?: string | null;
  /** When its group got it. */
  postedAt: string | null;
  /** It was taken while its group hid the names of its members. */
  keepsAlias?: boolean;
}

export type StoredSeries = Omit<TestSeries, 'buyers' | 'testCount' | 'tests' | 'locked' | 'asTaker'>;

interface Told extends Partial<StoredTest> {
  key: string;
  title: string;
  opens?: string;
  closes?: string;
  scores?: [who: CastName, score: number][];
  subjects?: TestDetail['subjects'];
}

const bankMocks = demoProductId('chalk', 'bank-mocks');

/** The quizzes of the last days, which Arjun took. */
const earlierQuiz = (daysAgo: number): Told => ({
  key: `quiz-${daysAgo}`,
  title: quizQuestion(daysAgo).body,
  kind: 'daily_quiz',
  groupId: demoId('group chalk daily'),
  durationS: 60,
  questions: [quizQuestion(daysAgo)],
  marking: { correct: 1, wrong: 0, skipped: 0 },
  opens: `${daysAgo}d 07:00`,
  // Yesterday's ends as today's begins, which is at any hour: see "quiz" below.
  closes: daysAgo === 1 ? '3h' : `${daysAgo - 1}d 06:59`,
  scores: [
    ['arjun', 1],
    ['neha', daysAgo % 2],
  ],
});

const TOLD: Record<string, Told[]> = {
  chalk: [
    {
      key: 'speed',
      title: 'Speed maths in twenty minutes',
      opens: '2d 07:00',
      closes: '+3d 21:00',
      scores: [
        ['kabir', 31.5],
        ['divya', 27],
      ],
    },
    {
      key: 'fractions',
      title: 'Fractions and decimals',
      opens: '10d 07:00',
      closes: '6d 21:00',
      scores: [
        ['arjun', 28.75],
        ['shabnam', 33],
        ['dev', 19.5],
      ],
    },
    { key: 'mock-1', title: 'Prelims mock 1', seriesProductId: bankMocks, opens: '4d 07:00' },
    {
      key: 'mock-2',
      title: 'Prelims mock 2',
      seriesProductId: bankMocks,
      opens: '+5d 07:00',
      rankAfterClose: true,
      closes: '+7d 21:00',
    },
    ...[3, 2, 1].map(earlierQuiz),
    {
      key: 'quiz',
      title: quizQuestion(0).body,
      kind: 'daily_quiz',
      groupId: demoId('group chalk daily'),
      durationS: 60,
      questions: [quizQuestion(0)],
      marking: { correct: 1, wrong: 0, skipped: 0 },
      opens: '3h',
      closes: '+21h',
      scores: [
        ['neha', 1],
        ['ananya', 0],
      ],
    },
    { key: 'circles', title: 'Circles', publishedAt: null },
  ],
};

/** The first questions right, then as many wrong ones as make up the score. */
function answersFor(questions: StoredQuestion[], { correct, wrong }: TestMarking, score: number): Answers {
  const right = Math.ceil(score / correct);
  const missed = wrong ? Math.round((score - right * correct) / wrong) : questions.length - right;
  return new Map(
    questions
      .slice(0, right + missed)
      .map(({ id, answer, options }, at) => [
        id,
        { choice: at < right ? answer : (answer + 1) % options.length, markedForReview: false },
      ]),
  );
}

const PAPER = [
  { subject: 'Arithmetic', questions: 25 },
  { subject: 'Data', questions: 10 },
];

export const testsOf = keptFor(({ handle }: StoredCommunity) =>
  structuredClone(TOLD[handle] ?? []).map(
    ({ key, opens, closes, scores = [], subjects = PAPER, ...told }): StoredTest => {
      const { questions = demoQuestions(key, subjects), marking = { correct: 1, wrong: -0.25, skipped: 0 } } =
        told;
      return {
        id: demoId(`test ${handle} ${key}`),
        kind: 'series',
        instructions: null,
        details: null,
        shuffle: false,
        showAnswers: 'after_submit',
        samples: demoQuestions(`${key} sample`, [{ subject: 'Arithmetic', questions: 2 }]),
        postedAt: moment('11d'),
        durationS: 1200,
        opensAt: opens ? moment(opens) : null,
        closesAt: closes ? moment(closes) : null,
        publishedAt: moment('11d'),
        createdAt: moment('11d'),
        groupId: null,
        seriesProductId: null,
        platformUnlisted: null,
        rankAfterClose: false,
        correctedAt: null,
        attempts: scores.map(([who, score]) => ({
          id: demoId(`attempt ${key} ${who}`),
          personId: personId(who),
          attemptNo: 1,
          startedAt: moment(opens ?? '1d'),
          endsAt: null,
          answers: answersFor(questions, marking, score),
          questionIds: questions.map(({ id }) => id),
          submittedAt: moment(opens ?? '1d', Date.now() + 3_600_000),
          score,
          wasFree: !told.seriesProductId,
        })),
        ...told,
        questions,
        marking,
      };
    },
  ),
);

/** The products whose buyers get a series of tests. */
export const seriesIds = keptFor(({ handle }: StoredCommunity) => (handle === 'chalk' ? [bankMocks] : []));

/** A series is called, priced and put away as its product is. */
export const seriesOf = (community: StoredCommunity): StoredSeries[] =>
  productsOf(community).flatMap(
    ({ id: productId, name, description, status, pricePaise, platformUnlisted }) =>
      seriesIds(community).includes(productId)
        ? [{ productId, name, ...(description && { description }), status, pricePaise, platformUnlisted }]
        : [],
  );
