import { useQueryClient } from '@tanstack/react-query';

import type { JoinOutcome, PublicCommunityPage } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { readMyCommunitiesAnew } from '@/core/queries/myCommunities';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { success } from '@/kit/feedback';
import { showToast } from '@/kit/dialogs/showToast';
import { useJustJoined } from '@/shell/useJustJoined';
import { useRouterHere } from '@/shell/useRouterHere';

import { joinForItem } from '../items/joinItemCommunity';
import { useJoinedToast } from '../join/useJoinedToast';
import { accountHasPhone } from '../phone/accountHasPhone';
import { addPhoneHref } from '../phone/usePhoneGate';
import { publicCommunityKey } from './publicCommunity';

interface Opening {
  /** As the page was asked for. */
  handle: string;
  /** What the page was opened for. */
  eventId?: string | null;
  /** The invite code of whoever shared what led here. */
  refCode?: string;
  /** The page stands within another screen, and stays. */
  inPlace?: boolean;
}

/** Goes into the community, to the event that the page was opened for. */
export function useGoIn({ eventId }: Pick<Opening, 'eventId'>) {
  const router = useRouterHere();
  return (id: string) => {
    useCurrentCommunity.getState().set(id);
    if (!eventId) return router.replace({ pathname: '/(app)/community/[id]', params: { id } });
    const params = { id, eventId };
    return router.replace({ pathname: '/(app)/community/[id]/events/[eventId]', params });
  };
}

/** Joins the community of a public page, and goes where that leads. */
export function useJoinFromPage(page: PublicCommunityPage | undefined, opening: Opening) {
  const { handle, eventId, refCode, inPlace } = opening;
  const router = useRouterHere();
  const client = useQueryClient();
  const goIn = useGoIn(opening);
  const { discover, shell } = useStrings();
  const explain = useErrorText();
  const key = publicCommunityKey(handle);

  return useMutation({
    mutationFn: (communityId: string): Promise<JoinOutcome> =>
      refCode
        ? joinForItem(communityId, refCode)
        : answerOf(
            api.POST('/v1/communities/{communityId}/join', {
              params: { path: { communityId } },
              body: { acceptRules: true, sourceChannel: 'search' },
            }),
          ),
    onSuccess: async ({ outcome, productId }, communityId) => {
      if (outcome === 'joined' || outcome === 'already_member')
        client.setQueryData(
          key,
          (known) =>
            known && { ...known, membership: { status: 'active' }, memberCount: known.memberCount + 1 },
        );
      void client.invalidateQueries({ queryKey: key });
      readWhatsOnAgain(client);
      await readMyCommunitiesAnew(client);
      if (outcome === 'joined') {
        success();
        useJustJoined.getState().set(communityId);
        if (!inPlace) useJoinedToast.getState().set(communityId, shell.join.joinedToast(page?.name ?? ''));
      }
      if (outcome === 'pending_approval') return showToast(discover.pending, { icon: 'check' });
      if (outcome === 'payment_required') {
        if (!productId) return showToast(discover.payFirst);
        const params = { productId, handle: page?.handle ?? handle };
        return router.push({ pathname: '/(app)/buy/[productId]', params });
      }
      // What they have paid for elsewhere opens by their number, and Google has told none.
      if (outcome === 'joined' && !inPlace && !eventId && page?.soldOutside && !accountHasPhone())
        return router.replace(addPhoneHref('paid', `/community/${communityId}`));
      if (!inPlace || eventId) return goIn(communityId);
      useCurrentCommunity.getState().set(communityId);
      return showToast(discover.joined, { icon: 'check' });
    },
    onError: (error) => showToast(explain(error), { tone: 'failed' }),
  });
}
