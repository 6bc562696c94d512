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
  /** The group hid names that day: who took part then stays hidden until the run is over. */
  keepsAlias?: boolean;
}

export interface StoredChallenge extends Omit<NewChallenge, 'publish'> {
  status: Challenge['status'];
  createdAt: string;
  checkins: StoredCheckin[];
  signedUp: Set<string>;
  /** When its creator ended it. */
  endedAt?: string;
  /** Counted from its start: an end that was a mistake kept everybody out. */
  closedDays?: number[];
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
