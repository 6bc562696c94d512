/** The marks for each answer; those for a wrong one are 0 or less. */
export interface TestMarking {
  correct: number;
  wrong: number;
  skipped: number;
}

export interface TestSubject {
  subject: string;
  questions: number;
}

export interface MyScore {
  score: number | null;
  rank: number | null;
}

export interface AttemptSummary extends MyScore {
  id: string;
  attemptNo: number;
  /** It counts for the ranks. */
  ranked: boolean;
  /** Null while it runs. */
  submittedAt: string | null;
  /** Its teacher may add time while it runs. */
  endsAt: string | null;
}

/** Timed questions with one right option each. */
export interface Test {
  id: string;
  /** Of a daily quiz, its question. */
  title: string;
  /** "series" is any ranked test, also one that stands alone. */
  kind: 'daily_quiz' | 'series';
  state: 'upcoming' | 'open' | 'closed' | 'draft';
  /** The reader has not bought its series. */
  locked: boolean;
  /** Its reader is of the team, and takes it all the same: they bought it. Unranked if they could read it before. */
  asTaker?: { ranked: boolean };
  attempted: boolean;
  mine: MyScore | null;
  /** The reader's last try that is in. */
  lastAttemptId: string | null;
  questionCount: number;
  durationS: number;
  marking: TestMarking;
  maxScore: number;
  opensAt: string | null;
  closesAt: string | null;
  publishedAt: string | null;
  createdAt: string;
  /** The group whose chat carries a daily quiz. */
  groupId: string | null;
  seriesProductId: string | null;
  seriesPlace: { position: number } | null;
  platformUnlisted: { reason: string } | null;
  rankAfterClose: boolean;
}

/** A test as its own page and its link card read it. */
export interface TestDetail extends Test {
  instructions: string | null;
  details: string | null;
  shuffle: boolean;
  showAnswers: 'after_submit' | 'after_close' | 'never';
  /** The reader may see the right answers by now, after handing in and in a practice. */
  answersOpen: boolean;
  subjects: TestSubject[];
  myAttempts: AttemptSummary[];
  inProgressAttemptId: string | null;
  rankedAttempts: number;
  /** Somebody has begun it: its questions are corrected or taken out, and none comes. */
  isTaken: boolean;
  /** When one of them was last worded anew: whoever is taking the test reads them again. */
  correctedAt: string | null;
  topScore: number | null;
  myBest: MyScore | null;
  series: { productId: string } | null;
}

/** A running attempt. The clock on the phone goes by `serverNow`. */
export interface TestAttempt {
  id: string;
  serverNow: string;
  endsAt: string | null;
  questions: {
    id: string;
    body: string;
    options: string[];
    /** What was answered before the attempt was opened again. */
    choice?: number | null;
    markedForReview?: boolean;
  }[];
}

export interface AttemptReviewItem {
  id: string;
  /** In the test, also where its questions were mixed. */
  number: number;
  body: string;
  options: string[];
  /** Places in `options`: the right one, and the member's. */
  answer: number;
  choice: number | null;
  explanation?: string;
  /** Only false counts as wrong. */
  correct: boolean | null;
  markedForReview: boolean;
}

export interface SubjectScore {
  subject: string;
  correct: number;
  total: number;
}

export interface AttemptResult extends MyScore {
  state: 'in_progress' | 'submitted';
  /** While it runs, as its questions read by now. */
  run?: TestAttempt;
  testId: string;
  /** Practice counts for nothing. */
  practice: boolean;
  /** Missing while the answers are held back. */
  review?: AttemptReviewItem[];
  subjects: SubjectScore[];
  rankedOf: number;
}

/** Tests that are sold together as one market product. */
export interface TestSeries {
  productId: string;
  name: string;
  description?: string;
  status: 'active' | 'draft' | 'archived';
  /** 0 or missing when it is free. */
  pricePaise?: number;
  buyers?: number;
  testCount: number;
  tests: Test[];
  locked: boolean;
  asTaker?: true;
  platformUnlisted?: { reason: string } | null;
}

export interface TestQuestion {
  body: string;
  options: string[];
  /** The place of the right option. */
  answer: number;
  explanation?: string;
  subject?: string;
  section?: string;
}

export interface StoredQuestion extends TestQuestion {
  id: string;
}

/** What the team sets. Left out, a field stays as it is. */
export interface TestChange {
  title?: string;
  kind?: Test['kind'];
  durationS?: number;
  marking?: TestMarking;
  shuffle?: boolean;
  showAnswers?: TestDetail['showAnswers'];
  rankAfterClose?: boolean;
  instructions?: string | null;
  details?: string | null;
  opensAt?: string | null;
  closesAt?: string | null;
  groupId?: string | null;
  seriesProductId?: string | null;
  published?: boolean;
}

export interface PracticeWish {
  only: 'all' | 'wrong' | 'skipped';
  timed: boolean;
  revealEach: boolean;
  subjects?: string[];
}

export interface AnswerReveal {
  answer: number;
  explanation?: string;
}

export interface RankRow {
  membershipId: string;
  alias: string;
  rank: number;
  score: number;
  isMe: boolean;
}

export interface TestRanks {
  rows: RankRow[];
  me: RankRow | null;
  /** Who may be named, by membership. */
  names: Record<string, { name: string; avatarKey: string | null }>;
}

export type SheetPayload = { csv: string } | { xlsxBase64: string };

export interface QuestionImportResult {
  added: number;
  /** Rows are counted as in the file: the head is row 1. */
  errors: { row: number; message: string }[];
}

export interface TestEndpoints {
  '/v1/communities/{communityId}/tests': {
    get: { answer: { tests: Test[] } };
    post: { body: TestChange & { title: string; publish: boolean }; answer: TestDetail };
  };
  '/v1/communities/{communityId}/tests/{testId}': {
    get: { answer: TestDetail };
    patch: { body: TestChange; answer: TestDetail };
  };
  /** With the right answers, for the team alone. */
  '/v1/communities/{communityId}/tests/{testId}/questions': {
    get: { answer: { questions: StoredQuestion[] } };
    post: { body: { questions: TestQuestion[] }; answer: { questions: StoredQuestion[] } };
  };
  /** For everybody, with their answers. */
  '/v1/communities/{communityId}/tests/{testId}/samples': {
    get: { answer: { questions: StoredQuestion[] } };
    post: { body: { questions: TestQuestion[] }; answer: { questions: StoredQuestion[] } };
  };
  /** Corrects it, also once the test was taken: then its options keep their places, and all marks are counted anew. */
  '/v1/communities/{communityId}/tests/{testId}/questions/{questionId}': {
    put: { body: TestQuestion; answer: StoredQuestion };
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/tests/{testId}/samples/{questionId}': {
    put: { body: TestQuestion; answer: StoredQuestion };
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/tests/{testId}/questions/import': {
    post: {
      body: SheetPayload & { hasHeader: boolean; dryRun: boolean };
      answer: QuestionImportResult;
    };
  };
  /** The running attempt, if there is one. */
  '/v1/communities/{communityId}/tests/{testId}/attempts': { post: { answer: TestAttempt } };
  '/v1/communities/{communityId}/tests/{testId}/practice': {
    post: { body: PracticeWish; answer: TestAttempt };
  };
  '/v1/communities/{communityId}/tests/{testId}/ranks': { get: { answer: TestRanks } };
  '/v1/communities/{communityId}/attempts/{attemptId}': { get: { answer: AttemptResult } };
  '/v1/communities/{communityId}/attempts/{attemptId}/answers/{questionId}': {
    put: {
      /** `agoMs`: how long ago it was given. It may have waited for a network. */
      body: { choice: number | null; markedForReview: boolean; agoMs?: number };
      answer: { reveal?: AnswerReveal };
    };
  };
  '/v1/communities/{communityId}/attempts/{attemptId}/submit': { post: { answer: AttemptResult } };
  /** By the sum of everybody's first scores. */
  '/v1/communities/{communityId}/test-series/{productId}/ranks': { get: { answer: TestRanks } };
  '/v1/communities/{communityId}/test-series': {
    get: { answer: { series: TestSeries[] } };
    post: {
      body: { name: string; pricePaise: number; publish: boolean; description?: string };
      answer: TestSeries;
    };
  };
}
