import type { StoredCommunity } from '../world/StoredCommunity';
import { isSameName } from './batches/paidBefore';
import { batchesOf, hasSeat, placesOf, type StoredBatch, type StoredPlace } from './batches/storedBatches';
import type { StoredSubmission, StoredTask } from './storedTasks';

/**
 * Whoever hands in their own work in the class of a task: its reader, and each of their children. For a review that is
 * paid for people send their own.
 */
export function seatsIn(
  community: StoredCommunity,
  { batchId, productId }: Pick<StoredTask, 'batchId' | 'productId'>,
  readerId: string,
) {
  const batch = productId ? undefined : batchesOf(community).find(({ id }) => id === batchId);
  return batch ? placesOf(batch, readerId).filter(hasSeat) : [];
}

/** The latest try, for one of these seats if there are any: the first one, where none is named. */
export function lastTry(
  community: StoredCommunity,
  { submissions, batchId }: Pick<StoredTask, 'submissions' | 'batchId'>,
  personId: string,
  seat?: StoredPlace,
) {
  const batch = seat && batchesOf(community).find(({ id }) => id === batchId);
  return submissions.findLast(batch ? isWorkFor(batch, seat) : (sent) => sent.personId === personId);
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
