import type { IncludedGroupPick } from '@/contract/includedGroups';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** Stores the groups that come with a product that was just made. */
export async function attachIncludedGroups(
  communityId: string,
  productId: string | null | undefined,
  picks: readonly IncludedGroupPick[],
) {
  if (!productId || picks.length === 0) return;
  await answerOf(
    api.PUT('/v1/communities/{communityId}/products/{productId}/included-groups', {
      params: { path: { communityId, productId } },
      body: { groups: [...picks], backfill: false, confirmRemoval: false },
    }),
  );
}
