import type { Keyed } from './keyed';

export interface ChallengeDayTemplate {
  day: number;
  title: string;
  body: string | null;
  checkin: string;
  prompt: string | null;
  aiLabel: boolean;
}

export interface ChallengeCheckin {
  id: string;
  alias: string;
  isMe: boolean;
  note: string | null;
  cheers: number;
  /** I cheered it. */
  cheered: boolean;
  /** In the unit that the challenge measures. */
  amount: number | null;
  photoAssetId: string | null;
  aiLabelled: boolean;
  createdAt: string;
}

/** What I sent on one day; my own to read when the others no longer see it. */
export type OwnCheckin = Pick<ChallengeCheckin, 'id' | 'note' | 'photoAssetId' | 'createdAt'>;

export interface ChallengeBoardEntry {
  alias: string;
  isMe: boolean;
  streak: number;
  days: number;
}

export interface ChallengeMe {
  inGroup: boolean;
  joined: boolean;
  signedUp: boolean;
  /** Days in a row up to the latest one. */
  streak: number;
  completedDays: number[];
  doneToday: boolean;
  badges: string[];
  certificate: { code: string; issuedAt: string } | null;
  total: number;
  rank: number | null;
  weekRank: number | null;
  cheers: number;
  /** All words and photos of mine, today's too, the oldest first. Answers that a phone saved long ago lack it. */
  sent?: OwnCheckin[];
}

export type ChallengeStatus = 'draft' | 'published' | 'ended';

/** Something that a group does every day for a while. */
export interface Challenge {
  id: string;
  communityId: string;
  groupId: string;
  groupName: string;
  groupJoinMode: string;
  title: string;
  coverAssetId: string | null;
  proOnly: boolean;
  productId: string | null;
  startsAt: string;
  endsAt: string;
  days: number;
  checkin: string;
  startTogether: boolean;
  anonymousLeaderboard: boolean;
  certificate: boolean;
  dayTemplates: ChallengeDayTemplate[];
  status: ChallengeStatus;
  /** When its creator ended it. Answers that a phone saved long ago lack it. */
  endedAt?: string | null;
  /** 1 on the first day; below 1 before it. */
  today: number;
  todayTemplate: ChallengeDayTemplate | null;
  participants: number;
  signedUp: number;
  finishers: number;
  perfect: number;
  /** The minute of the day at which the daily post goes out. */
  postMinute: number;
  rules: string | null;
  details: string | null;
  repeatWeekly: boolean;
  runStartsAt: string;
  reward: unknown;
  measure: string | null;
  dailyTarget: number | null;
  checkedInToday: number;
  todayCheckins: ChallengeCheckin[];
  leaderboard: ChallengeBoardEntry[];
  me: ChallengeMe;
  createdAt: string;
}

/** What is left out was not written. */
export interface SentCheckin {
  /** On which it was begun: it may arrive after midnight. */
  day?: number;
  note?: string;
  assetId?: string;
  amount?: number;
  aiLabelled?: true;
}

type AsStored =
  | 'groupId'
  | 'title'
  | 'proOnly'
  | 'startsAt'
  | 'days'
  | 'checkin'
  | 'startTogether'
  | 'anonymousLeaderboard'
  | 'certificate'
  | 'repeatWeekly'
  | 'postMinute'
  | 'rules'
  | 'details'
  | 'measure'
  | 'dailyTarget'
  | 'dayTemplates'
  | 'coverAssetId';

export interface NewChallenge extends Pick<Challenge, AsStored> {
  /** The app names it: what is sent again with it is the same challenge, as it was sent last. */
  id: string;
  publish: boolean;
}

export interface ChallengeChange extends Partial<
  Pick<Challenge, 'title' | 'rules' | 'details' | 'coverAssetId'>
> {
  status?: 'published' | 'ended';
  /** With "published": the end that was a mistake. It goes on. */
  endedAt?: string;
}

export interface ChallengeEndpoints {
  '/v1/communities/{communityId}/challenges': {
    get: { answer: { challenges: Challenge[] } };
    post: { body: NewChallenge; answer: Challenge };
  };
  '/v1/communities/{communityId}/challenges/{challengeId}': {
    get: { answer: Challenge };
    patch: { body: ChallengeChange; answer: Challenge };
  };
  '/v1/communities/{communityId}/challenges/{challengeId}/signup': {
    put: { answer: Challenge };
    delete: { answer: Challenge };
  };
  '/v1/communities/{communityId}/challenges/{challengeId}/checkin': {
    post: { body: SentCheckin & Keyed; answer: Challenge };
  };
  /** For whoever sent it, and for the team. */
  '/v1/communities/{communityId}/challenges/{challengeId}/checkins/{checkinId}': {
    delete: { answer: Challenge };
  };
  '/v1/communities/{communityId}/challenges/{challengeId}/checkins/{checkinId}/cheer': {
    put: { answer: { cheered: boolean } };
    delete: { answer: { cheered: boolean } };
  };
}
