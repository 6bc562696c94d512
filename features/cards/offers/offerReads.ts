/*
 * Reads offers from the platform through React Query: the list of one kind for the team, and a
 * single card for whoever sees it. `answerOf` unwraps each API answer for the query.
 */
import { useQuery } from '@tanstack/react-query';

import type { OfferKind } from '@/contract/offers';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { offerKey } from '@/core/queries/keys';

/** What the team can offer of one kind, drafts included. */
export const useOfferList = (communityId: string, kind: OfferKind, enabled = true) =>
  useQuery({
    queryKey: offerKey(communityId, 'list', kind),
    queryFn: async () => {
      const params = { path: { communityId }, query: { kind } };
      return (await answerOf(api.GET('/v1/communities/{communityId}/offers', { params }))).items;
    },
    staleTime: 60_000,
    enabled,
  });

export function useOfferCard(
  communityId: string,
  kind: OfferKind,
  itemId: string | null | undefined,
  coupon?: string | null,
  enabled = true,
) {
  // An offer of work may come without an item id, but the path needs one.
  const id = itemId ?? 'work';
  const params = { path: { communityId, kind, id }, query: coupon ? { coupon } : {} };
  // The coupon is part of the key, so the card with a discount and the one without are cached
  // apart.
  return useQuery({
    queryKey: offerKey(communityId, 'card', kind, id, coupon ?? ''),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/offers/{kind}/{id}', { params })),
    staleTime: 30_000,
    enabled,
  });
}
