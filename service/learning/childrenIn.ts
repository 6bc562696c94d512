import type { StoredCommunity } from '../world/StoredCommunity';
import { batchesOf, hasSeat, placesOf } from './batches/storedBatches';
import type { StoredTask } from './storedTasks';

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

export const nameOfChild = (community: StoredCommunity, placeId?: string) =>
  placeId
    ? batchesOf(community)
        .flatMap(({ places }) => places)
        .find((place) => place.placeId === placeId)?.participantName
    : undefined;
