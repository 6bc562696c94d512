/*
 * Saves and archives picks, then brings the cached list up to date. A new pick goes through once.
 * An existing one is first read afresh, so that the edit is laid on its newest state and not on
 * the one the form was opened with. Both mutations return the stored pick and share onSuccess.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { AffiliatePick, PickBody } from '@/contract/picks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { managePicksQuery, marketKey } from '@/core/queries/market';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { createEachOnce } from '@/features/selling/createOnce';

import { draftBody, draftFrom, type PickDraft } from './pickDraft';
import { recount } from './pickList';

/**
 * An archived pick leaves the list, a known one is replaced where it stands, and a new one goes to
 * the front.
 */
function withPick(picks: AffiliatePick[], pick: AffiliatePick) {
  if (pick.archivedAt) return picks.filter(({ id }) => id !== pick.id);
  return picks.some(({ id }) => id === pick.id)
    ? picks.map((each) => (each.id === pick.id ? pick : each))
    : [pick, ...picks];
}

interface PickSave {
  /** As the form was opened with it; none for a new one. */
  pick?: AffiliatePick;
  draft: PickDraft;
  defaultCollection?: string | null;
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
  // The cache is patched first, so the list changes without waiting, and the refetch then replaces
  // it with the server's answer. A list that was never loaded stays undefined.
  function onSuccess(pick: AffiliatePick) {
    const { queryKey } = managePicksQuery(communityId);
    client.setQueryData(queryKey, (list) => list && recount({ ...list, picks: withPick(list.picks, pick) }));
    void client.invalidateQueries({ queryKey });
    void client.invalidateQueries({ queryKey: marketKey(communityId, 'picks') });
  }
  // The state initializer keeps one helper across renders. A staleTime of 0 makes its reader ask
  // the server and not the cache.
  const [once] = useState(() =>
    createEachOnce(
      async () => (await client.fetchQuery({ ...managePicksQuery(communityId), staleTime: 0 })).picks,
    ),
  );
  async function write({ pick, draft, defaultCollection }: PickSave) {
    if (!pick) {
      const body = draftBody(draft, defaultCollection);
      return once({
        create: () => add(body),
        // Compared with the body as sent, after trimming and conversion to paise, not with the raw
        // draft.
        isIt: ({ title, url, pricePaise }) =>
          title === body.title && url === body.url && pricePaise === body.pricePaise,
      });
    }
    const { picks } = await client.fetchQuery({ ...managePicksQuery(communityId), staleTime: 0 });
    // If the fresh list no longer holds the pick, the opened copy serves as its newest state.
    const now = picks.find(({ id }) => id === pick.id) ?? pick;
    // All three states are passed in draft form, so they share one shape: newest saved, as opened,
    // and as typed.
    const edited = onTopOf(draftFrom(now), { opened: draftFrom(pick), typed: draft });
    return change(pick.id, draftBody(edited, defaultCollection));
  }
  return {
    save: useMutation({ mutationFn: write, onSuccess }),
    archive: useMutation({ mutationFn: (pickId: string) => change(pickId, { archived: true }), onSuccess }),
  };
}
