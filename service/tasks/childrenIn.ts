import type { StoredCommunity } from '../world/StoredCommunity';
import { isSameName, nameOf } from '@/contract/agreed/isSameName';
import { batchesOf, hasSeat, placesOf, type StoredBatch, type StoredPlace } from '../batches/storedBatches';
import { type StoredSubmission, type StoredTask, tasksOf } from './storedTasks';

/** A child who joined alone wrote one name for both. */
export const isOneName = (child: string, guardian: string) =>
  isSameName(child, guardian) || isSameName(child, guardian.trim().split(/\s+/)[0]!);

export type ForWhom = Pick<StoredTask, 'batchId' | 'groupId'>;

/** The class whose homework a task is: it was set with the class, or for its chat. */
export const classOf = (community: StoredCommunity, { batchId, groupId }: ForWhom) =>
  batchesOf(community).find((batch) =>
    batchId ? batch.id === batchId : groupId !== null && batch.groupId === groupId,
  );

/** Somebody for whom work is sent. */
type Seat = Pick<StoredPlace, 'placeId' | 'personId' | 'participantName'>;
type Homework = ForWhom & Pick<StoredTask, 'productId' | 'submissions'>;

/** Stands for the reader among their children, where a task is for no class. */
export const SELF = 'me';

const seatsOf = (batch: StoredBatch, readerId: string) => placesOf(batch, readerId).filter(hasSeat);

/**
 * Whoever hands in their own work: those of a family who are in the class of a task; where it is for no class, the reader
 * and each child who is in any. For a review that is paid for, parents send work of their own.
 */
export function seatsIn(community: StoredCommunity, task: Omit<Homework, 'submissions'>, readerId: string) {
  if (task.productId) return [];
  const batch = classOf(community, task);
  if (batch) return seatsOf(batch, readerId);
  const children = new Map<string, Seat>();
  for (const seat of batchesOf(community).flatMap((each) => seatsOf(each, readerId))) {
    const name = nameOf(seat.participantName);
    if (name && !children.has(name)) children.set(name, seat);
  }
  const self: Seat = { placeId: SELF, personId: readerId, participantName: null };
  return children.size > 0 ? [self, ...children.values()] : [];
}

/** The latest try, for one of these seats if there are any: the first one, where none is named. */
export const lastTry = (community: StoredCommunity, task: Homework, personId: string, seat?: Seat) =>
  task.submissions.findLast(seat ? isWorkFor(community, task, seat) : (sent) => sent.personId === personId);

/** What was sent for somebody, also before they left a class and came back. Work that names nobody is the first one's. */
function isWorkFor(community: StoredCommunity, task: Homework, { placeId, personId, participantName }: Seat) {
  const isFirst = seatsIn(community, task, personId)[0]?.placeId === placeId;
  return (sent: StoredSubmission) =>
    sent.personId === personId &&
    (sent.placeId ? isSameName(nameOfChild(community, sent.placeId) ?? null, participantName) : isFirst);
}

/** What goes with the consent for a place: the work in its class, and what was for no class once the child is in no other. */
export function workUnder(community: StoredCommunity, batch: StoredBatch, place: StoredPlace) {
  const isElsewhere = batchesOf(community).some((each) =>
    seatsOf(each, place.personId).some(
      (other) => other !== place && isSameName(other.participantName, place.participantName),
    ),
  );
  const isUnder = (task: StoredTask) => {
    const theirs = classOf(community, task);
    return !task.productId && (theirs ? theirs === batch : !isElsewhere);
  };
  return tasksOf(community)
    .filter(isUnder)
    .flatMap((task) => task.submissions.filter(isWorkFor(community, task, place)));
}

export const nameOfChild = (community: StoredCommunity, placeId?: string) =>
  placeId
    ? batchesOf(community)
        .flatMap(({ places }) => places)
        .find((place) => place.placeId === placeId)?.participantName
    : undefined;
