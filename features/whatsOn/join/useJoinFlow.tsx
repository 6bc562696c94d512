/*
 * Carries a press on a card through to the item: act opens it for members and otherwise starts
 * joining, either directly or by way of the price and rules sheets. Each route to membership ends
 * in the join mutation, whose outcome decides between a toast, the purchase page and the item
 * itself. The hook owns the sheets, so whoever calls it must render the returned sheets element,
 * or a press that needs one shows nothing.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { ruleLines } from '@/auth/join/rules';
import type { WhatsOnCard } from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { isMembership } from '@/core/communities/mergeCommunities';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { myCommunitiesKey } from '@/core/queries/keys';
import { readMyCommunitiesAnew } from '@/core/queries/myCommunities';
import { whatsOnKey } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { useJustJoined } from '@/shell/useJustJoined';
import { useIfHere } from '@/shell/useRouterHere';

import { editCachedCards } from '../data/cachedCards';
import { useRemind } from '../data/useRemind';
import { itemHref } from '../itemHref';
import { isFull } from '../words/seatsWords';
import { PaidJoinSheet } from './PaidJoinSheet';
import { RulesBeforeJoinSheet } from './RulesBeforeJoinSheet';

/** Does what an item's button says: gets the person into its community first, then opens the item there. */
export function useJoinFlow() {
  const router = useWarmRouter();
  const ifHere = useIfHere();
  const client = useQueryClient();
  const { discover, shell } = useStrings();
  const explain = useErrorText();
  const remind = useRemind();
  // Closing a sheet leaves this set, so the sheets stay mounted and only their open flag changes.
  // Before the first question nothing is mounted.
  const [asked, setAsked] = useState<WhatsOnCard | null>(null);
  const [sheet, setSheet] = useState<'price' | 'rules' | null>(null);
  const fail = (error: Error) => showToast(explain(error), { tone: 'failed' });

  const goTo = (card: WhatsOnCard) => {
    // Set before the push, so the item's page opens with its own community as the current one.
    useCurrentCommunity.getState().set(card.community.id);
    // The page of a class begins with joining it.
    const joinsThere = card.kind === 'batch' && !isFull(card);
    // The parameter is added with "?", which relies on the item's link having no query of its own.
    router.push(joinsThere ? `${itemHref(card)}?join=1` : itemHref(card));
  };

  // The request always states that the rules are accepted. It may therefore be sent only from the
  // rules sheet or after joinFree has found that there are no rules.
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
      // Awaited ahead of the outcomes, so that after a pending or paid answer, too, the next press
      // in act looks at the newly read memberships.
      await readMyCommunitiesAnew(client);
      setSheet(null);
      // Pending and unpaid answers return here, before any cached card is marked as joined.
      if (outcome === 'pending_approval') return showToast(discover.pending, { icon: 'check' });
      if (outcome === 'payment_required')
        return productId
          ? ifHere(router.push)({ pathname: '/(app)/buy/[productId]', params: { productId, handle } })
          : showToast(discover.payFirst);
      // Every cached card of this community is changed at once, not just the pressed one, so their
      // buttons are right before the refetch started below has answered.
      editCachedCards(client, (each) =>
        each.community.id === id ? { ...each, community: { ...each.community, joined: true } } : each,
      );
      void client.invalidateQueries({ queryKey: whatsOnKey });
      // Any other outcome that gets this far skips the celebration but still goes on to the item.
      if (outcome === 'joined') {
        success();
        useJustJoined.getState().set(id);
        showToast(shell.join.joinedToast(name), { icon: 'check' });
      }
      // What stood behind a lock is only known now: the list shows it.
      return card.locked ? undefined : ifHere(goTo)(card);
    },
    onError: fail,
  });

  // With a price the way is "price", then "rules" through onGoOn, then join; without one it starts
  // at "rules".
  const ask = (card: WhatsOnCard) => {
    setAsked(card);
    setSheet(card.community.price ? 'price' : 'rules');
  };

  /** A sheet comes between only where it says something. */
  const joinFree = useMutation({
    mutationFn: ({ community }: WhatsOnCard) => client.fetchQuery(publicCommunityQuery(community.handle)),
    onSuccess: ({ rules }, card) => (ruleLines(rules).length > 0 ? ask(card) : join.mutate(card)),
    onError: (_, card) => ask(card),
  });

  const act = (card: WhatsOnCard) => {
    // A card may be older than the joining, which can also happen elsewhere.
    const mine = client.getQueryData(myCommunitiesKey)?.joined?.find(({ id }) => id === card.community.id);
    // Either source is enough: the card's own flag or the cached list of communities. If that list
    // hasn't been read yet, mine is undefined and the card alone decides.
    if (card.community.joined || (mine && isMembership(mine))) return goTo(card);
    // Stops a second request while the first one awaits approval.
    if (mine?.status === 'pending') return showToast(discover.pending, { icon: 'check' });
    // A press on a card that is locked did not say that it joins.
    if (!card.community.price && !card.locked) return joinFree.mutate(card);
    // Starts reading the page that holds the rules, so it may be there by the time the rules sheet
    // needs it.
    void client.prefetchQuery(publicCommunityQuery(card.community.handle));
    return ask(card);
  };

  const close = () => setSheet(null);
  // joinFree hands the same card on to join, so the key stays the same from one to the other,
  // whichever is found pending first. With neither pending, sent is undefined and so is busy.
  const [sent] = [joinFree, join].filter(({ isPending }) => isPending);
  return {
    act,
    /** The card for which somebody is being let in. */
    busy: sent?.variables?.key,
    // Asks for the opposite of what the card shows at the press.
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
