import type { StoredCommunity } from '../world/StoredCommunity';
import { foldText } from '@/contract/agreed/foldText';
import { batchesOf, hasSeat, placesOf, type StoredBatch, type StoredPlace } from '../batches/storedBatches';
import { type StoredSubmission, type StoredTask, tasksOf } from './storedTasks';

/** The child's name, however it was typed; adults have none. */
const nameOf = (name: string | null) => name && foldText(name).trim().replaceAll(/\s+/g, ' ');

export const isSameName = (a: string | null, b: string | null) => nameOf(a) === nameOf(b);

/** A child who joined alone wrote one name for both. */
export const isOneName = (child: string, guardian: string) =>
  isSameName(child, guardian) || isSameName(child, guardian.trim().split(/\s+/)[0]!);

export type ForWhom = Pick<StoredTask, 'batchId' | 'groupId'>;

/** The class whose homework a task is: it was set with the class, or for its chat. */
export const classOf = (community: StoredCommunity, { batchId, groupId }: ForWhom) =>
  batchesOf(community).find((batch) =>
    batchId ? batch.id === batchId : groupId !== null && batch.groupId === groupId,
  );

/** For a review that is paid for, parents send work of their own. */
const homeworkClass = (community: StoredCommunity, task: ForWhom & Pick<StoredTask, 'productId'>) =>
  task.productId ? undefined : classOf(community, task);

export const homeworkOf = (community: StoredCommunity, batch: StoredBatch) =>
  tasksOf(community).filter((task) => homeworkClass(community, task) === batch);

/** Whoever hands in their own work in the class of a task: its reader, and each of their children. */
export function seatsIn(
  community: StoredCommunity,
  task: ForWhom & Pick<StoredTask, 'productId'>,
  readerId: string,
) {
  const batch = homeworkClass(community, task);
  return batch ? placesOf(batch, readerId).filter(hasSeat) : [];
}

/** The latest try, for one of these seats if there are any: the first one, where none is named. */
export function lastTry(
  community: StoredCommunity,
  task: ForWhom & Pick<StoredTask, 'submissions'>,
  personId: string,
  seat?: StoredPlace,
) {
  const batch = seat && classOf(community, task);
  return task.submissions.findLast(batch ? isWorkFor(batch, seat) : (sent) => sent.personId === personId);
}

/** What was sent for somebody in a class, also before they left and came back. Work that names nobody is the first one's. */
export function isWorkFor(batch: StoredBatch, { personId, participantName, placeId }: StoredPlace) {
  const theirs = batch.places.filter(
    (each) => each.personId === personId && isSameName(each.participantName, participantName),
  );
  const isFirst = placesOf(batch, personId).find(hasSeat)?.placeId === placeId;
  return (sent: StoredSubmission) =>
    sent.personId === personId &&
    (sent.placeId ? theirs.some((each) => each.placeId === sent.placeId) : isFirst);
}

export const nameOfChild = (community: StoredCommunity, placeId?: string) =>
  placeId
    ? batchesOf(community)
        .flatMap(({ places }) => places)
        .find((place) => place.placeId === placeId)?.participantName
    : undefined;
