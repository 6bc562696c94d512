import { useQuery, useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { useStrings } from '@/core/locale/useStrings';
import { giveawayQuery, giveawaysKey } from '@/core/queries/giveaways';
import { groupsQuery } from '@/core/queries/groups';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useShareItem } from '@/features/share/useShareItem';

import { useGiveawayToastStore } from './giveawayToast';

/** A giveaway, and a member's ways to take part. `enter` does not look at `busy`: its button must. */
export function useGiveawayEntry(communityId: string, giveawayId: string, shareTitle?: string) {
  const client = useQueryClient();
  const explain = useErrorText();
  const { give } = useStrings().community;
  const query = giveawayQuery(communityId, giveawayId);
  const g = useQuery(query);
  const d = g.data;
  const staff = useIsTeam(communityId);
  const group = useQuery({ ...groupsQuery(communityId), enabled: d !== undefined }).data?.find(
    ({ id }) => id === d?.groupId,
  );
  const shareItem = useShareItem(communityId);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);

  const share = () =>
    void shareItem?.({ slug: 'giveaway', id: giveawayId, title: shareTitle || d?.title || '' });

  /** Unless another answer was typed, the one that was given before counts. */
  async function enter(shared: boolean, typed?: string) {
    if (!d) return;
    const answer = typed ?? d.myEntry?.answer;
    setBusy(true);
    setError(null);
    const body = { answer: answer?.trim() || undefined, shared };
    const params = { path: { communityId, giveawayId } };
    await answerOf(
      api.POST('/v1/communities/{communityId}/giveaways/{giveawayId}/enter', { params, body }),
    ).then(
      (entered) => {
        client.setQueryData(query.queryKey, entered);
        void client.invalidateQueries({ queryKey: giveawaysKey(communityId) });
        if (!d.myEntry) readWhatsOnAgain(client);
        if (!d.myEntry && entered.myEntry)
          useGiveawayToastStore.getState().show(give.enteredToast(entered.myEntry.entries), share);
      },
      (failure: Error) => setError(explain(failure)),
    );
    setBusy(false);
  }

  const toPage = () =>
    router.push({
      pathname: '/(app)/community/[id]/growth/giveaways/[giveawayId]',
      params: { id: communityId, giveawayId },
    });

  /** Only the members of its group may take part; its page offers to join. */
  const isOutside = group !== undefined && group.membership !== 'active';
  return { g, d, staff, isOutside, busy, error, toPage, share, enter };
}
