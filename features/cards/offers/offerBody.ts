/*
 * Recognises chat posts whose payload holds a readable offer, and imports the component that draws
 * them only on demand.
 */
import { lateBody } from '../lateBody';
import type { PostBody } from '../PostBody';
import { readOffer } from './readOffer';

export const offerBody: PostBody = {
  takes: ({ kind, payload }) => kind === 'offer' && readOffer(payload) !== null,
  Body: lateBody(async () => (await import('./OfferPost')).OfferPost),
  ownFrame: true,
  rowKind: ({ payload }) => `offer ${readOffer(payload)?.offer.kind}`,
};
