import type { BatchDetail, BatchFee, BatchPlace } from '@/contract/batches';
import { hasEnded } from '@/core/format/batchEnd';

type Mine = Pick<BatchDetail, 'myPlaces'>;

export const isHeld = ({ status }: BatchPlace) => status === 'active' || status === 'paused';

export const isInPlace = ({ myPlaces }: Mine) => myPlaces.some(isHeld);

export interface PlaceProps {
  communityId: string;
  batch: Pick<BatchDetail, 'id' | 'groupId' | 'feePaise' | 'trial'>;
  place: BatchPlace;
}

/** Whoever gives it up gets nothing back by itself. Before a first payment there may be one for a first class. */
const isPaidPlace = ({ batch, place }: Pick<PlaceProps, 'batch' | 'place'>) =>
  isHeld(place) && batch.feePaise > 0 && !(place.awaitingFirstPayment && batch.trial.kind !== 'paid');

/** What giving up a place means. Its chat closes with it: nobody can delete their posts there any more. */
export const partingWords = (
  ends: string | false,
  { batch, place }: Pick<PlaceProps, 'batch' | 'place'>,
  words: { postsStay: string; notRefunded: string },
) =>
  [
    ends,
    isHeld(place) && batch.groupId && words.postsStay,
    isPaidPlace({ batch, place }) && words.notRefunded,
  ]
    .filter(Boolean)
    .join(' ');

/** Somebody who comes back after leaving joins for themselves again. */
export const hasPlace = ({ myPlaces }: Mine) => myPlaces.some(({ status }) => status !== 'left');

/** Nothing that is owed keeps the viewer out of the next class. */
export const isClear = ({ myPlaces }: Mine, now: number) =>
  myPlaces.some(
    (place) =>
      place.paidUp ||
      (isHeld(place) &&
        !place.awaitingFirstPayment &&
        !(place.feeDue?.pausesAt && Date.parse(place.feeDue.pausesAt) <= now)),
  );

/** The fee has closed the classes to its place. Once these are over, paying opens none. */
export const isPausedBy = (batch: BatchDetail, { placeId }: BatchFee, now: number) =>
  !hasEnded(batch, now) &&
  batch.myPlaces.some((place) => place.placeId === placeId && place.status === 'paused');

/** What a newcomer pays for a first class before all else, where one is still to come. */
export const firstClassPaise = ({ trial, nextSession, joinTerms }: BatchDetail) =>
  trial.kind === 'paid' && nextSession && joinTerms ? trial.pricePaise : undefined;

/** The same person without a name keeps the same colours. */
export function hashOf(alias: string) {
  let hash = 7;
  for (const letter of alias) hash = (hash * 31 + letter.charCodeAt(0)) >>> 0;
  return hash;
}
