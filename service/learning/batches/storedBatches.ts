import type {
  AttendanceMark,
  AttendanceSource,
  BatchDetail,
  BatchFee,
  BatchPlace,
  BatchProblem,
  BatchSession,
} from '@/contract/batches';
import { keptFor } from '../../frame/keptFor';
import { heldLive, liveSessionsOf, type StoredLive } from '../../video/storedLive';
import type { StoredCommunity } from '../../world/StoredCommunity';
import { hasCome } from '../indiaDays';
import { demoBatches } from './demoBatches';

type SeenOfClass = 'isTryOut' | 'joinOpensAt' | 'canJoin' | 'meetingApp' | 'hasReplay' | 'fileCount';

export interface StoredClass extends Omit<BatchSession, SeenOfClass> {
  replayUrl: string | null;
  /** By place. */
  marks: Map<string, { mark: AttendanceMark; source: AttendanceSource; reason?: string }>;
}

export type StoredFee = Pick<
  BatchFee,
  | 'id'
  | 'period'
  | 'amountPaise'
  | 'status'
  | 'dueAt'
  | 'paidAt'
  | 'remindedAt'
  | 'resolvedAt'
  | 'resolvedNote'
>;

export interface StoredPlace extends Pick<BatchPlace, 'placeId' | 'status' | 'participantName' | 'consent'> {
  personId: string;
  /** When they were let in; without it, with the batch. */
  since?: string;
  /** The teacher may call. */
  sharePhone?: boolean;
  ageBand?: string | null;
  guardianRelation?: string | null;
  /** For the whole batch, whatever it costs later. */
  paysOnce?: boolean;
  /** Oldest first. */
  fees: StoredFee[];
}

type WorkedOut =
  | 'status'
  | 'seatsTaken'
  | 'seatsLeft'
  | 'nextSession'
  | 'defaultDelivery'
  | 'whoIn'
  | 'projects'
  | 'joinTerms';
type OfReader = 'myPlaceStatus' | 'myPlaceCount' | 'myPlaces' | 'canManage';

export interface StoredBatch extends Omit<BatchDetail, WorkedOut | OfReader> {
  draft: boolean;
  /** Earliest first. */
  classes: StoredClass[];
  places: StoredPlace[];
  problems: (Omit<BatchProblem, 'solved'> & { solvedBy: Set<string> })[];
}

export const batchesOf = keptFor(({ handle }: StoredCommunity) => structuredClone(demoBatches(handle)));

export const placesOf = ({ places }: StoredBatch, personId: string) =>
  places.filter((place) => place.personId === personId && place.status !== 'left');

const liveRef = (classId: string) => `class ${classId}`;

/** The live session in which a class is held. */
export const liveOf = (community: StoredCommunity, { id, delivery }: StoredClass) =>
  delivery === 'live' ? liveSessionsOf(community).find(({ ref }) => ref === liveRef(id)) : undefined;

export const isWatchable = ({ status, assetId }: StoredLive) => status === 'ended' && assetId !== null;

heldLive.push((community) =>
  batchesOf(community)
    .filter(({ draft }) => !draft)
    .flatMap((batch) =>
      batch.classes
        .filter(({ delivery, draft, cancelledAt }) => delivery === 'live' && !draft && !cancelledAt)
        .map(({ id, topic, startsAt, endsAt }) => ({
          ref: liveRef(id),
          title: topic ?? batch.name,
          startsAt,
          endsAt,
          groupId: null,
          opensTo: (personId) =>
            placesOf(batch, personId).some(
              (place) =>
                place.status === 'active' && (!owesFirst(place) || tryOutOf(batch, place)?.id === id),
            ),
        })),
    ),
);

/** A paused place keeps its seat. */
export const hasSeat = ({ status }: StoredPlace) => status === 'active' || status === 'paused';

/** Somebody who was let in has three days for the first payment; until then no class opens. */
export const owesFirst = ({ fees: [first] }: StoredPlace) => first !== undefined && isOpenFee(first);

/** The first class of a newcomer, where that one is free: it opens before anything is paid, and once to each. */
export function tryOutOf({ trial, places, classes }: StoredBatch, place: StoredPlace) {
  const isNew = !places.some((each) => each.personId === place.personId && each.status === 'left');
  if (trial.kind !== 'free' || !isNew || !place.since) return undefined;
  return classes.find(({ endsAt, draft, cancelledAt }) => !draft && !cancelledAt && endsAt > place.since!);
}

export const isOpenFee = ({ status }: StoredFee) => status === 'due' || status === 'failed';

/** A paused place is open again once nothing that has fallen due is left. */
export function reopen(place: StoredPlace) {
  if (place.status === 'paused' && !place.fees.some((fee) => isOpenFee(fee) && hasCome(fee.dueAt)))
    place.status = 'active';
}
