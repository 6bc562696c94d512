/*
 * Takes an invite from its first read to the page it leads to. A fresh read sets off `start` once,
 * which calls the join or, for someone already in, goes on to `enter`; the answer of a join
 * reaches `act`, which can end in `enter` too. Both effects wait until the flow is active. The
 * marks in `joinMemory` outlive a single mount: they keep a page and a window from acting on the
 * same answer, and they tell whether a join is recent.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { InvitePreview, JoinOutcome } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { groupsKey } from '@/core/queries/keys';
import { readMyCommunitiesAnew } from '@/core/queries/myCommunities';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { success } from '@/kit/feedback';
import { useJustJoined } from '@/shell/useJustJoined';

import { accountHasPhone } from '../phone/accountHasPhone';
import { addPhoneHref } from '../phone/usePhoneGate';
import { inviteQuery } from './inviteQuery';
import { mayAct, noteJoined, onOwnPage, takeJustMade } from './joinMemory';
import { useJoinedToast } from './useJoinedToast';
import { useLinkJoined } from './useLinkJoined';

export interface InviteFlow {
  code: string;
  /** The group that the link names. */
  group?: string;
  /** Answers are acted on only while the flow is in sight. */
  active: boolean;
  onClose?: () => void;
}

/**
 * Someone muted is still in the community and must not be sent through the join again.
 */
const isMember = ({ membership }: InvitePreview) =>
  membership?.status === 'active' || membership?.status === 'muted';

/**
 * The community comes first, because the request for the group needs the `communityId` from its
 * answer. The result returned is that of the community alone.
 */
async function joinBy(code: string, group: string | undefined) {
  const body = { acceptRules: true, sourceChannel: 'link' } as const;
  const answer = await answerOf(api.POST('/v1/join/{code}', { params: { path: { code } }, body }));
  if (answer.outcome === 'joined') {
    noteJoined(code);
    success();
  }
  if (group) {
    const path = { communityId: answer.communityId, groupId: group };
    await api.POST('/v1/communities/{communityId}/groups/{groupId}/join', {
      params: { path },
      body: { acceptRules: true },
    });
  }
  return answer;
}

/** Reads an invite, joins whoever is signed in, and takes them to what it opened. */
export function useInvite({ code, group, active, onClose }: InviteFlow) {
  const router = useRouter();
  const client = useQueryClient();
  const { joinedToast } = useStrings().shell.join;
  const accountId = useAuth((auth) => auth.session?.account.id);
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  const read = useQuery(inviteQuery(code, accountId));
  // A cached invite can carry an old membership, so nothing is acted on before a read made after
  // this mount. `JoinFlow` may already draw the cached data meanwhile.
  const preview = read.isFetchedAfterMount ? read.data?.preview : undefined;

  const join = useMutation({
    mutationFn: async () => {
      const answer = await joinBy(code, group);
      // Both refreshes are awaited before the answer is handed out, so `act` does not navigate
      // until they are done.
      await Promise.all([
        readMyCommunitiesAnew(client),
        client.invalidateQueries({ queryKey: groupsKey(answer.communityId) }),
      ]);
      return answer;
    },
  });

  /**
   * Into the group where there is one, or to its price: a paid group that is on show nowhere could be bought by nobody
   * else. Without a group, to the community's page.
   */
  const enter = (invite: InvitePreview, groupId: string | undefined, isNew: boolean) => {
    const { community, creator, item } = invite;
    const { id } = community;
    if (item) useLinkJoined.getState().showItem(creator.displayName || community.name, item, id);
    // The product counts only if it belongs to the group that is wanted. If the link names "g2"
    // and `invite.group` is "g1", the price of "g1" is passed over.
    const { productId } = (!group || group === invite.group?.id ? invite.group : undefined) ?? {};
    if (productId)
      return router.replace({ pathname: '/(app)/buy/[productId]', params: { productId, communityId: id } });
    // What they have paid for elsewhere opens by their number, and Google has told none.
    if (isNew && (invite.forImport || community.soldOutside) && !accountHasPhone())
      return router.replace(addPhoneHref('paid', `/community/${id}${groupId ? `/groups/${groupId}` : ''}`));
    if (!groupId) return router.replace({ pathname: '/(app)/community/[id]', params: { id } });
    // Set before navigating, so that the text is already waiting when the group's page appears.
    if (isNew) useJoinedToast.getState().set(id, joinedToast(community.name));
    return router.replace({ pathname: '/(app)/community/[id]/groups/[groupId]', params: { id, groupId } });
  };

  const start = useEffectEvent((invite: InvitePreview) => {
    const { pendingJoinCode, setPendingJoinCode } = useAuth.getState();
    // A match means that the person came through the sign-in. The code goes into `onOwnPage`
    // before it is cleared, because `Join` would otherwise no longer see a reason to stay and
    // would move the invite into a window.
    if (pendingJoinCode === code) {
      onOwnPage.add(code);
      setPendingJoinCode(null);
    }
    const { membership, community } = invite;
    // Tested before `isMember`, which is false for a banned person and would send them into the
    // join.
    if (membership?.status === 'banned') {
      onClose?.();
      return router.replace({
        pathname: '/(app)/community-banned/[id]',
        params: { id: community.handle },
      });
    }
    // Members go through the join as well where `invite.group.admits` is set. The window stays
    // open here, and `act` closes it when the answer calls for moving on.
    if (!isMember(invite) || invite.group?.admits) return join.mutate();
    onClose?.();
    // Reading the mark also removes it. It counts for 600,000 ms, so a join noted ten minutes ago
    // or earlier is no longer new.
    const isNew = takeJustMade(code);
    if (isNew) useJustJoined.getState().set(invite.community.id);
    // The group in the link goes before the one in the invite, and is passed on only if it is open
    // to this person. With "g2" wanted and `openGroupIds` holding just "g1", `enter` gets
    // undefined and leads to the community's page.
    const wanted = group ?? invite.group?.id;
    return enter(invite, wanted && invite.openGroupIds.includes(wanted) ? wanted : undefined, isNew);
  });
  // A later read can bring a new `preview` object and run the effect again; the ref keeps that
  // from starting a second join.
  const started = useRef(false);
  useEffect(() => {
    if (!active || !signedIn || !preview || started.current) return;
    started.current = true;
    start(preview);
  }, [active, signedIn, preview]);

  const act = useEffectEvent((answer: JoinOutcome, invite: InvitePreview) => {
    const { outcome, communityId, productId, groupId } = answer;
    // `mayAct` runs first and notes the time, so a second flow that hears an answer for the same
    // code within 5000 ms does nothing.
    if (!mayAct(code) || outcome === 'pending_approval') return undefined;
    if (outcome === 'payment_required') {
      if (!productId) return undefined;
      onClose?.();
      return router.replace({ pathname: '/(app)/buy/[productId]', params: { productId, communityId } });
    }
    onClose?.();
    // Whoever the invite does not show as a member counts as new.
    if (!isMember(invite)) useJustJoined.getState().set(communityId);
    // Called to drop the mark, so that the next visit by this invite does not take the join for a
    // new one.
    takeJustMade(code);
    return enter(invite, group ?? groupId, !isMember(invite));
  });
  const answer = join.data;
  // An answer that arrives while the flow is out of sight is kept, and acted on when `active`
  // turns true.
  useEffect(() => {
    if (answer && preview && active) act(answer, preview);
  }, [answer, preview, active]);

  return { read, join, signedIn };
}
