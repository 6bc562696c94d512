import type { StoredCommunity } from '../world/StoredCommunity';
import { isSameName } from './batches/paidBefore';
import { batchesOf, hasSeat, placesOf, type StoredBatch, type StoredPlace } from './batches/storedBatches';
import type { StoredSubmission, StoredTask } from './storedTasks';

/** The children whom a parent has in the class of a task. For a review that is paid for people send their own work. */
export function childrenIn(
  community: StoredCommunity,
  { batchId, productId }: Pick<StoredTask, 'batchId' | 'productId'>,
  parentId: string,
) {
  const batch = productId ? undefined : batchesOf(community).find(({ id }) => id === batchId);
  const seats = batch ? placesOf(batch, parentId).filter(hasSeat) : [];
  return seats.flatMap(({ placeId, participantName: name }) => (name ? { placeId, name } : []));
}

/** The latest try, for one of the children if there are any. Work that names none of them counts for the first. */
export function lastTry(
  { submissions }: Pick<StoredTask, 'submissions'>,
  personId: string,
  [first]: ReturnType<typeof childrenIn>,
  placeId = first?.placeId,
) {
  const isTheirs = (of = first?.placeId) => !placeId || of === placeId;
  return submissions.findLast((sent) => sent.personId === personId && isTheirs(sent.placeId));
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
