/*
 * Builds the demo tests and the series they belong to for a community. Short entries in TOLD are
 * spread over a common set of defaults, times go through moment, and scores become attempts
 * already handed in. testsOf and seriesOf are joined by the product id in bankMocks, and both give
 * an empty list for a community that has nothing told.
 */
import type { TestDetail, TestSeries } from '@/contract/tests';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { demoProductId } from '../market/toldProducts';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';

export interface StoredAttempt {
  id: string;
  personId: string;
  /** Only a person's first attempt counts for the ranks. */
  attemptNo: number;
  submittedAt: string | null;
  score: number | null;
}

/**
 * Left out of StoredTest together with the fields of OfReader, so a stored test cannot hold a
 * value that disagrees with its questions and attempts or belongs to one reader only.
 */
type WorkedOut =
  | 'state'
  | 'questionCount'
  | 'maxScore'
  | 'seriesPlace'
  | 'series'
  | 'rankedAttempts'
  | 'topScore';
type OfReader = 'locked' | 'attempted' | 'mine' | 'myAttempts' | 'inProgressAttemptId' | 'myBest';

export interface StoredTest extends Omit<TestDetail, WorkedOut | OfReader> {
  attempts: StoredAttempt[];
}

export type StoredSeries = Omit<TestSeries, 'buyers' | 'testCount' | 'tests' | 'locked'>;

/**
 * Any field of a stored test may be given and replaces its default, even with null: 'circles' sets
 * publishedAt to null that way.
 */
interface Told extends Partial<StoredTest> {
  key: string;
  title: string;
  opens?: string;
  closes?: string;
  /**
   * Name a person once per test, as the attempt's id is made from the key and the name alone.
   * Scores should fit the marking: with 35 questions, 32 right, 2 wrong and 1 skipped give 32 -
   * 0.5 = 31.5.
   */
  scores?: [who: CastName, score: number][];
}

/**
 * Shared by the two mocks and the series below. A different id in one of these places would part
 * the papers from their series.
 */
const bankMocks = demoProductId('chalk', 'bank-mocks');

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
    {
      key: 'quiz',
      title: 'What is 15% of 60?',
      kind: 'daily_quiz',
      groupId: demoId('group chalk daily'),
      durationS: 60,
      subjects: [{ subject: 'General', questions: 1 }],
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

/**
 * Key, opens, closes and scores are taken out first so that the final spread adds only real fields
 * of a test. That spread must stay last, or the defaults would overwrite what was told, such as
 * the quiz's 60 seconds.
 */
export const testsOf = keptFor(({ handle }: StoredCommunity) =>
  (TOLD[handle] ?? []).map(({ key, opens, closes, scores = [], ...told }): StoredTest => ({
    id: demoId(`test ${handle} ${key}`),
    kind: 'series',
    instructions: null,
    details: null,
    shuffle: false,
    showAnswers: 'after_submit',
    subjects: [
      { subject: 'Arithmetic', questions: 25 },
      { subject: 'Data', questions: 10 },
    ],
    durationS: 1200,
    marking: { correct: 1, wrong: -0.25, skipped: 0 },
    opensAt: opens ? moment(opens) : null,
    closesAt: closes ? moment(closes) : null,
    publishedAt: moment('11d'),
    createdAt: moment('11d'),
    groupId: null,
    seriesProductId: null,
    platformUnlisted: null,
    rankAfterClose: false,
    attempts: scores.map(([who, score]) => ({
      id: demoId(`attempt ${key} ${who}`),
      personId: personId(who),
      attemptNo: 1,
      submittedAt: moment(opens ?? '1d', Date.now() + 3_600_000),
      score,
    })),
    ...told,
  })),
);

/**
 * Only this one handle has a series. The price is in paise, so 39900 is 399 rupees.
 */
export const seriesOf = keptFor(({ handle }: StoredCommunity): StoredSeries[] =>
  handle === 'chalk'
    ? [
        {
          productId: bankMocks,
          name: 'Bank exam mocks',
          description: 'Full papers, ranked.',
          status: 'active',
          pricePaise: 39900,
        },
      ]
    : [],
);
