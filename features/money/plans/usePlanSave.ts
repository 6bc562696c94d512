/*
 * Saves an edited plan in two requests, the group first and its save offer second, while the
 * cached list of groups shows the edit at once. The same planBody shapes both the optimistic patch
 * and the request, so what is shown early matches what is sent. The server's answer then replaces
 * the guess in the list.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { SaveOffer } from '@/contract/subscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { fetchGroups } from '@/core/queries/groups';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';

import type { PlanGroup } from './planFigures';
import { planBody, type PlanEdits } from './planForm';
import { saveOfferQuery, writeSaveOffer } from './saveOffer';

interface PlanChange {
  edits: PlanEdits;
  /** Left out when nobody touched it. */
  offer?: SaveOffer | null;
}

/** Saves a plan's own words, and after them its offer. */
export function usePlanSave(plan: PlanGroup, on: { onSuccess: () => void; onError: (error: Error) => void }) {
  const { id: groupId, communityId, productId } = plan;
  const client = useQueryClient();
  const key = groupsKey(communityId);
  return useOptimisticMutation({
    keys: [key],
    apply: (_client, { edits }: PlanChange) =>
      patchItem<Group>(client, key, groupId, (now) => {
        // Settings are merged over the cached ones, so those that planBody does not return stay as
        // they are.
        const { name, settings } = planBody(edits, now);
        return { ...now, name, settings: { ...now.settings, ...settings } };
      }),
    async mutationFn({ edits, offer }) {
      // A colleague may have saved since the form was opened.
      const now = (await fetchGroups(communityId)).find(({ id }) => id === groupId) ?? plan;
      // The body is built against the freshly read group, or against the plan passed in if the
      // group is no longer in that list. A failure here throws, so the offer below is not written.
      const saved = await answerOf(
        api.PATCH('/v1/communities/{communityId}/groups/{groupId}', {
          params: { path: { communityId, groupId } },
          body: planBody(edits, now),
        }),
      );
      // Undefined means leave the offer alone, while null is a real value that is sent to switch
      // it off. The answer goes under the key that the offer form reads, which spares another
      // request.
      if (offer !== undefined)
        client.setQueryData(
          saveOfferQuery(communityId, productId).queryKey,
          await writeSaveOffer(communityId, productId, offer),
        );
      return saved;
    },
    reconcile: (_client, saved) => patchItem<Group>(client, key, groupId, saved),
    invalidate: [myGroupsKey],
    ...on,
  });
}
