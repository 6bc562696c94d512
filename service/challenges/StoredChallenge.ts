import type { Challenge, NewChallenge } from '@/contract/challenge';

interface StoredCheckin {
  id: string;
  personId: string;
  day: number;
  note: string | null;
  amount: number | null;
  photoAssetId: string | null;
  aiLabelled: boolean;
  cheeredBy: string[];
  createdAt: string;
}

export interface StoredChallenge extends Omit<NewChallenge, 'publish'> {
  status: Challenge['status'];
  createdAt: string;
  checkins: StoredCheckin[];
  signedUp: Set<string>;
  /** When its creator ended it. */
  endedAt?: string;
  /** Its group hid names when people took part: they stay hidden. */
  keepsAlias?: boolean;
}

/** As it is until its creator says otherwise. */
export const blankChallenge = {
  proOnly: false,
  checkin: 'note',
  startTogether: true,
  anonymousLeaderboard: false,
  certificate: true,
  repeatWeekly: false,
  postMinute: 390,
  rules: null,
  details: null,
  measure: null,
  dailyTarget: null,
  dayTemplates: [],
  coverAssetId: null,
  status: 'published',
} satisfies Partial<StoredChallenge>;
