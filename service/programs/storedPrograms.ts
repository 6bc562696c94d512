import type { ProgramCheckin, ProgramDay, ProgramDetail, ProgramItem } from '@/contract/programs';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoPrograms } from './demoPrograms';

export interface StoredDay extends Omit<ProgramDay, 'itemCount' | 'items' | 'waits' | 'toCome'> {
  items: Omit<ProgramItem, 'done'>[];
}

export interface StoredRun {
  startedOn: string;
  completedAt: string | null;
  stoppedAt: string | null;
  /** See `tickOf`. */
  ticks: Set<string>;
  /** The alternatives that were chosen, by day and place. */
  swaps?: Map<string, string>;
  /** It was free when they followed it, and stays so for them. */
  wasFree?: boolean;
}

export type StoredRating = NonNullable<ProgramDetail['myRating']> & {
  at: string;
  /** They had bought it by then: their review stays also when the money goes back. */
  ofBuyer?: boolean;
};

export interface StoredCheckin extends Pick<
  ProgramCheckin,
  | 'id'
  | 'startedOn'
  | 'week'
  | 'metrics'
  | 'mood'
  | 'note'
  | 'photos'
  | 'createdAt'
  | 'coachReply'
  | 'adjustments'
> {
  personId: string;
}

type WorkedOut =
  | 'days'
  | 'offSale'
  | 'bundleId'
  | 'pricePaise'
  | 'enrolledCount'
  | 'previewDay'
  | 'rating'
  | 'quotes';
type OfReader = 'locked' | 'forMe' | 'myProgress' | 'canManage' | 'myRating' | 'canRate';

export interface StoredProgram extends Omit<ProgramDetail, 'dayList' | WorkedOut | OfReader> {
  dayList: StoredDay[];
  /** Cut off, but kept. */
  laterDays: StoredDay[];
  /** Members see what was built up to here; missing for all of it. */
  releasedTo?: number;
  /** Its coach did not put out the last of them herself, and may be in the middle of writing. */
  wentOutAlone?: boolean;
  /** Those who bought it before it was sold another way, with what: a refund takes it back. */
  keptBy?: { personId: string; productId: string }[];
  /** Told to those who have paid: it got fewer days than it had. */
  cut?: { days: number; told: string[] };
  /** By person. */
  runs: Map<string, StoredRun>;
  /** By person: whoever starts over has rated it already. */
  ratings: Map<string, StoredRating>;
  /** Oldest first. */
  checkins: StoredCheckin[];
}

export const programsOf = keptFor(({ handle }: StoredCommunity) => structuredClone(demoPrograms(handle)));
