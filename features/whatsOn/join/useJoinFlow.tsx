import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import type { WhatsOnCard } from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { isMembership } from '@/core/communities/mergeCommunities';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { myCommunitiesKey } from '@/core/queries/keys';
import { whatsOnKey } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { useJustJoined } from '@/shell/useJustJoined';

import { editCachedCards } from '../data/cachedCards';
import { useRemind } from '../data/useRemind';
import { itemHref } from '../itemHref';
import { PaidJoinSheet } from './PaidJoinSheet';
import { RulesBeforeJoinSheet } from './RulesBeforeJoinSheet';

/** Does what an item's button says: gets the person into its community first, then opens the item there. */
export function useJoinFlow() {
  const router = useWarmRouter();
  const client = useQueryClient();
  const { discover, shell } = useStrings();
  const explain = useErrorText();
  const remind = useRemind();
  const [asked, setAsked] = useState<WhatsOnCard | null>(null);
  const [sheet, setSheet] = useState<'price' | 'rules' | null>(null);
  const fail = (error: Error) => showToast(explain(error), { tone: 'failed' });

  const goTo = (card: WhatsOnCard) => {
    useCurrentCommunity.getState().set(card.community.id);
    router.push(itemHref(card));
  };

  const join = useMutation({
    mutationFn: ({ community }: WhatsOnCard) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/join', {
          params: { path: { communityId: community.id } },
          body: { acceptRules: true, sourceChannel: 'search' },
        }),
      ),
    onSuccess: async ({ outcome, productId }, card) => {
      const { id, handle, name } = card.community;
      void client.invalidateQueries({ queryKey: publicCommunityQuery(handle).queryKey });
      await client.refetchQueries({ queryKey: myCommunitiesKey });
      setSheet(null);
      if (outcome === 'pending_approval') return showToast(discover.pending, { icon: 'check' });
      if (outcome === 'payment_required')
        return productId
          ? router.push({ pathname: '/(app)/buy/[productId]', params: { productId, handle } })
          : showToast(discover.payFirst);
      editCachedCards(client, (each) =>
        each.community.id === id ? { ...each, community: { ...each.community, joined: true } } : each,
      );
      void client.invalidateQueries({ queryKey: whatsOnKey });
      if (outcome === 'joined') {
        success();
        useJustJoined.getState().set(id);
        showToast(shell.join.joinedToast(name), { icon: 'check' });
      }
      // What stood behind a lock is only known now: the list shows it.
      return card.locked ? undefined : goTo(card);
    },
    onError: fail,
  });

  const act = (card: WhatsOnCard) => {
    // A card may be older than the joining, which can also happen elsewhere.
    const mine = client.getQueryData(myCommunitiesKey)?.joined?.find(({ id }) => id === card.community.id);
    if (card.community.joined || (mine && isMembership(mine))) return goTo(card);
    if (mine?.status === 'pending') return showToast(discover.pending, { icon: 'check' });
    void client.prefetchQuery(publicCommunityQuery(card.community.handle));
    setAsked(card);
    return setSheet(card.community.price ? 'price' : 'rules');
  };

  const close = () => setSheet(null);
  return {
    act,
    toggleRemind: (card: WhatsOnCard) => remind.mutate({ card, on: !card.reminded }, { onError: fail }),
    sheets: asked && (
      <InCommunityColour theme={asked.community.theme}>
        <PaidJoinSheet
          open={sheet === 'price'}
          card={asked}
          onGoOn={() => setSheet('rules')}
          onClose={close}
        />
        <RulesBeforeJoinSheet
          key={asked.community.id}
          open={sheet === 'rules'}
          community={asked.community}
          busy={join.isPending}
          onJoin={() => join.mutate(asked)}
          onClose={close}
        />
      </InCommunityColour>
    ),
  };
}
