/*
 * Gives the cards and rows of picks one set of actions: open, vote and switch an alert. Alerts and
 * votes are optimistic mutations whose edits go to every cached list of the community's picks,
 * using the pure functions of pickEdits. What is read back, such as hasAlert, comes from the list
 * passed in, so a change shows when the caller passes the edited list. Busy ids are kept here, per
 * pick, so that one alert's spinner doesn't touch the others.
 */
import type { QueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { MemberPickList } from '@/contract/picks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useIsMember } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { marketKey } from '@/core/queries/market';
import { showAlert } from '@/device/alert';
import { openInBrowser } from '@/device/links/openInBrowser';
import { openPick } from '@/features/cards/offers/openPick';
import { showToast } from '@/kit/dialogs/showToast';

import { withAlert, withVote } from './pickEdits';

/** The same pick stands in the answers of several groups. */
const editAll = (client: QueryClient, communityId: string, edit: (list: MemberPickList) => MemberPickList) =>
  client.setQueriesData<MemberPickList>(
    { queryKey: marketKey(communityId, 'picks') },
    (list) => list && edit(list),
  );

const tellFailure = (error: Error) => showToast(error, { tone: 'failed' });

export type PickActions = ReturnType<typeof usePickActions>;

export function usePickActions(communityId: string, list: MemberPickList) {
  const { alertPosts, common, market } = useStrings();
  const [busy, setBusy] = useState<readonly string[]>([]);
  const keys = [marketKey(communityId, 'picks')];
  // Options of comparisons aren't searched, so a pick known only from there isn't found and open
  // has to ask for its address.
  const pickBy = (pickId: string) => [...list.deals, ...list.picks].find(({ id }) => id === pickId);

  const alert = useOptimisticMutation({
    keys,
    // The same path serves both ways: POST sets the alert and DELETE removes it.
    mutationFn: ({ pickId, on }: { pickId: string; on: boolean }) => {
      const path = '/v1/communities/{communityId}/market/picks/{pickId}/alert';
      const at = { params: { path: { communityId, pickId } } };
      return answerOf(on ? api.POST(path, at) : api.DELETE(path, at));
    },
    apply: (client, { pickId, on }) => editAll(client, communityId, (each) => withAlert(each, pickId, on)),
    // Only switching on is confirmed. A price of null or 0 gets the words without a price.
    onSuccess: (_, { pickId, on }) => {
      if (!on) return;
      const price = pickBy(pickId)?.pricePaise;
      const body = price ? alertPosts.alertSetBody(rupees(price)) : market.alertSetNoPrice;
      showAlert(alertPosts.alertSetTitle, body, [{ text: common.done }]);
    },
    onError: tellFailure,
    // Runs after success and failure alike, so a failed switch doesn't leave its button loading.
    onSettled: (_, _error, { pickId }) => setBusy((ids) => ids.filter((id) => id !== pickId)),
  });

  const vote = useOptimisticMutation({
    keys,
    // One after the other, so that the last choice is the one that counts.
    scope: { id: `comparisons ${communityId}` },
    mutationFn: ({ comparisonId, optionId }: { comparisonId: string; optionId: string }) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/market/comparisons/{comparisonId}/vote', {
          params: { path: { communityId, comparisonId } },
          body: { optionId },
        }),
      ),
    apply: (client, { comparisonId, optionId }) =>
      editAll(client, communityId, (each) => ({
        ...each,
        comparisons: each.comparisons.map((one) => (one.id === comparisonId ? withVote(one, optionId) : one)),
      })),
    onError: tellFailure,
  });

  const hasAlert = (pickId: string) => list.alertPickIds.includes(pickId);

  /** Its link may have been mended since a look was posted. One that this list does not hold is asked of the platform. */
  async function open(pickId: string, known?: string) {
    // The list's address wins over the one known to the caller. With either, openPick does the
    // rest; with neither, the answer to the click brings the address.
    const url = pickBy(pickId)?.url ?? known;
    if (url) return openPick(communityId, pickId, url);
    const params = { path: { communityId, pickId } };
    const click = await answerOf(
      api.POST('/v1/communities/{communityId}/market/picks/{pickId}/click', { params }),
    );
    await openInBrowser(click.url);
  }

  // useIsMember is a hook and must run on each draw, so it can't move into one of the functions
  // below.
  return {
    canAct: Boolean(useIsMember(communityId)),
    // Callers get no promise to wait for; a failure ends in a toast.
    open: (pickId: string, url?: string) => void open(pickId, url).catch(tellFailure),
    hasAlert,
    isBusy: (pickId: string) => busy.includes(pickId),
    switchAlert(pickId: string) {
      setBusy((ids) => [...ids, pickId]);
      // The wanted state is the opposite of what the current list shows, and is fixed at the
      // press, before the optimistic edit changes that list.
      alert.mutate({ pickId, on: !hasAlert(pickId) });
    },
    vote: (comparisonId: string, optionId: string) => vote.mutate({ comparisonId, optionId }),
  };
}
