import type { QueryClient } from '@tanstack/react-query';

import { communityKey, offerKey } from '@/core/queries/keys';

/** A paid order changes much of what is mine, what I may see in its community, and the cards that offer it. */
export function readAgainWhenPaid(client: QueryClient, communityId: string | null | undefined) {
  const keys = [
    ['me'],
    ['courses'],
    ...(communityId ? [communityKey(communityId), offerKey(communityId)] : []),
  ];
  for (const queryKey of keys) void client.invalidateQueries({ queryKey });
}
