import { queryOptions } from '@tanstack/react-query';

import type { SaveOffer } from '@/contract/subscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import type { Strings } from '@/strings/Strings';

const PATH = '/v1/communities/{communityId}/plans/{productId}/save-offer';

/** What a plan's members are offered when they cancel. */
export const saveOfferQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'plans', productId, 'save-offer'),
    queryFn: () => answerOf(api.GET(PATH, { params: { path: { communityId, productId } } })),
  });

export const writeSaveOffer = (communityId: string, productId: string, offer: SaveOffer | null) =>
  answerOf(api.PUT(PATH, { params: { path: { communityId, productId } }, body: { offer } }));

/** An offer while it is typed. All three numbers stay when the kind changes. */
export interface OfferDraft {
  kind: 'none' | SaveOffer['kind'];
  months: string;
  percent: string;
  cycles: string;
}

const BLANK: OfferDraft = { kind: 'none', months: '1', percent: '20', cycles: '3' };

export function draftOf(offer: SaveOffer | null): OfferDraft {
  if (!offer) return BLANK;
  return offer.kind === 'pause'
    ? { ...BLANK, kind: 'pause', months: String(offer.months) }
    : { ...BLANK, kind: 'discount', percent: String(offer.percent), cycles: String(offer.cycles) };
}

const within = (text: string, most: number) => Math.min(most, Math.max(1, Number(text) || 1));

/** What the draft is sent as: a number out of range is moved to its nearest bound. */
export function saveOfferBody({ kind, months, percent, cycles }: OfferDraft): SaveOffer | null {
  if (kind === 'pause') return { kind, months: within(months, 3) };
  if (kind === 'discount') return { kind, percent: within(percent, 90), cycles: within(cycles, Infinity) };
  return null;
}

export function offerLine(offer: SaveOffer | null, words: Strings['manageTab']['plans']) {
  if (!offer) return words.offerOff;
  return offer.kind === 'pause' ? words.offerPause(offer.months) : words.offerOn(offer.percent, offer.cycles);
}
