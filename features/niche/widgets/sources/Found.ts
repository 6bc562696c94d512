import type { AlertPost } from '@/contract/alertPosts';
import type { Challenge } from '@/contract/challenge';
import type { Course } from '@/contract/courses';
import type { Event } from '@/contract/event';
import type { GroupMessage } from '@/contract/groupMessage';
import type { LiveSession } from '@/contract/live';
import type { HoroscopeDetails, Sign } from '@/contract/nichePosts';
import type { Tournament } from '@/contract/tournaments';

import type { MastermindDoor } from '../../useMastermindDoor';

export interface ComingExam {
  date: string;
  name: string | null;
  focus?: string | null;
  planStart?: string | null;
}

export interface OwnReading {
  sign: Sign;
  text: string;
  details: HoroscopeDetails | null;
}

/** The record that a source has for a card. */
export type Found =
  | { source: 'live'; session: LiveSession }
  | { source: 'alert'; alert: AlertPost; openCount: number }
  | { source: 'pinned'; post: GroupMessage }
  | { source: 'exam'; exam: ComingExam }
  | { source: 'event'; event: Event }
  | { source: 'challenge'; challenge: Challenge }
  | { source: 'horoscope'; reading: OwnReading }
  | { source: 'course'; course: Course }
  | { source: 'mastermind'; name: string; door: MastermindDoor }
  | { source: 'tournament'; tournament: Tournament };

/** What a source answers; null when it has nothing. */
export type Offer = Found | null | 'loading' | 'failed';

export function offerOf<Data>(
  read: { data: Data | undefined; isFetching: boolean },
  pick: (data: Data) => Found | null | undefined,
): Offer {
  if (read.data !== undefined) return pick(read.data) ?? null;
  return read.isFetching ? 'loading' : 'failed';
}
