/*
 * Turns a press on a group into opening it, asking, buying or joining at once. wayInto decides
 * from the membership, the role and the join mode; press then navigates, calls onShow or starts
 * the join. Joining patches the cached group list ahead of the answer for groups free to all, and
 * the outcome then settles what is shown.
 */
import { useRouter } from 'expo-router';

import type { Group } from '@/contract/group';
import { patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { joinGroup } from '@/core/communities/joinGroup';
import { groupsKey } from '@/core/queries/keys';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { isSecondTap } from '@/kit/press/secondTap';

import { groupPageHref } from './groupHref';

export type WayIn = 'open' | 'ask' | 'buy' | 'join';

/** What a press on a group does. */
export function wayInto({ membership, joinMode, productId }: Group, staff: boolean): WayIn {
  // Comes before the pending check, so staff get in even while a request of their own is waiting.
  if (membership === 'active' || staff) return 'open';
  if (membership === 'pending' || ['approval', 'synced', 'invite'].includes(joinMode)) return 'ask';
  // A paid group without a product falls through to 'join', and the outcome of that call decides
  // what follows.
  return joinMode === 'payment' && productId ? 'buy' : 'join';
}

/** Nobody is expected to be turned away: it is shown as joined before the answer. */
const isFreeToAll = ({ joinMode, type }: Group) => ['open', 'link'].includes(joinMode) && type !== 'premium';

export function useGroupPress(
  communityId: string,
  staff: boolean,
  onShow: (group: Group, buy: boolean) => void,
) {
  const router = useRouter();
  const key = groupsKey(communityId);
  const ask = ({ id }: Group) => router.push(groupPageHref(communityId, id, 'join'));
  const join = useOptimisticMutation({
    mutationFn: (group: Group) => joinGroup(communityId, group.id),
    keys: [key],
    apply: (client, group) => {
      if (isFreeToAll(group)) patchItem<Group>(client, key, group.id, { membership: 'active' });
    },
    // The membership is taken from the group as it was pressed, before the early patch, so this
    // puts the old value back when payment turns out to be needed.
    reconcile: (client, { outcome }, { id, membership }) => {
      if (outcome === 'payment_required') patchItem<Group>(client, key, id, { membership });
    },
    onSuccess: ({ outcome, productId }, group) => {
      if (outcome === 'payment_required') {
        if (productId) onShow(group, true);
        else ask(group);
      } else if (outcome === 'active' && !isFreeToAll(group)) {
        // Reached only by groups that were not shown as joined beforehand; for the others the
        // early patch has already told the news.
        success();
        onShow(group, false);
      }
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Only the group being joined ignores further presses; another one can still be pressed
  // meanwhile. The variables are read only while a join is pending.
  const joiningId = join.isPending ? join.variables.id : null;
  function press(group: Group) {
    // The first of two quick taps may have closed a form above it.
    if (isSecondTap(0)) return;
    const way = wayInto(group, staff);
    if (way === 'ask') ask(group);
    else if (way !== 'join') onShow(group, way === 'buy');
    else if (group.id !== joiningId) join.mutate(group);
  }
  return { press, joiningId };
}
