import { useQueryClient } from '@tanstack/react-query';

import type { AffiliatePick, PickBody } from '@/contract/picks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { managePicksQuery, marketKey } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';

import { recount } from './pickList';

function withPick(picks: AffiliatePick[], pick: AffiliatePick) {
  if (pick.archivedAt) return picks.filter(({ id }) => id !== pick.id);
  return picks.some(({ id }) => id === pick.id)
    ? picks.map((each) => (each.id === pick.id ? pick : each))
    : [pick, ...picks];
}

export function usePickWrites(communityId: string) {
  const client = useQueryClient();
  const change = (pickId: string, body: PickBody | { archived: boolean }) =>
    answerOf(
      api.PATCH('/v1/communities/{communityId}/market/manage/picks/{pickId}', {
        params: { path: { communityId, pickId } },
        body,
      }),
    );
  const add = (body: PickBody) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/market/manage/picks', {
        params: { path: { communityId } },
        body,
      }),
    );
  function onSuccess(pick: AffiliatePick) {
    const { queryKey } = managePicksQuery(communityId);
    client.setQueryData(queryKey, (list) => list && recount({ ...list, picks: withPick(list.picks, pick) }));
    void client.invalidateQueries({ queryKey });
    void client.invalidateQueries({ queryKey: marketKey(communityId, 'picks') });
  }
  return {
    save: useMutation({
      mutationFn: ({ pickId, body }: { pickId?: string; body: PickBody }) =>
        pickId ? change(pickId, body) : add(body),
      onSuccess,
    }),
    archive: useMutation({ mutationFn: (pickId: string) => change(pickId, { archived: true }), onSuccess }),
  };
}
