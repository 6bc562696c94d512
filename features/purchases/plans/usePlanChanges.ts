import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { Subscription } from '@/contract/subscriptions';
import { platformTime } from '@/core/clock/platformTime';
import { useMine } from '@/core/communities/useMine';
import { shortUntil } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { type DialogButton, showDialog } from '@/core/overlays/dialogs';
import { groupsQuery } from '@/core/queries/groups';
import { subscriptionsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { readAgainWhenPaid } from '@/features/payments/readAgainWhenPaid';
import { useGroupEnd } from '@/features/payments/useGroupEnd';
import { showToast } from '@/kit/dialogs/showToast';

import { type SubscriptionAction, changePaymentMethod, sendPlanAction } from './planRequests';
import { duePaise } from './planRules';

/** What a member can do with a plan. Whatever costs or ends something asks first. */
export function usePlanChanges(plan: Subscription) {
  const client = useQueryClient();
  const { subs } = useStrings();
  const { queryKey } = subscriptionsQuery();
  const isMine = useMine(plan.communityId) !== undefined;
  const groups = useQuery({ ...groupsQuery(plan.communityId), enabled: isMine && Boolean(plan.group) });
  const onError = (error: Error) => showToast(error, { tone: 'failed' });
  const change = useMutation({
    mutationFn: (action: SubscriptionAction) => sendPlanAction(plan.id, action),
    onSuccess(changed, action) {
      client.setQueryData(queryKey, (plans) =>
        plans?.map((each) => (each.id === changed.id ? changed : each)),
      );
      showToast(subs.done[action]);
    },
    onError,
    onSettled: readAgainWhenPaid,
  });
  const readAgain = () => void client.invalidateQueries({ queryKey });
  const method = useMutation({
    mutationFn: () => changePaymentMethod(plan.id, subs.changePayment, readAgain),
    onSuccess: (isConfirmed) => isConfirmed && showToast(subs.changed),
    onError,
    onSettled: readAgain,
  });

  const paidUntil = plan.standsStill ? subs.paidTimeEnds : shortUntil(plan.currentPeriodEnd);
  const hasPaidTime = () => Date.parse(plan.currentPeriodEnd) > platformTime();
  const does = (action: SubscriptionAction, label: string): DialogButton => ({
    label,
    kind: action === 'cancel' ? 'danger' : undefined,
    onPress: () => change.mutate(action),
  });
  const ask = (title: string, message: string, ...buttons: DialogButton[]) =>
    showDialog({ title, message, buttons: [...buttons, { label: subs.keep, kind: 'quiet' }] });

  const endsAll = plan.isDoor ? ` ${subs.endsAll}` : '';
  const group = groups.data?.find(({ id }) => id === plan.group?.id);
  const groupEnd = useGroupEnd(plan.communityId, plan.group?.id);
  // Whoever has the group with a purchase, too, keeps the seat.
  const losesSeat = group?.memberCap && !group.outlastsPlan ? ` ${subs.seatNotHeld}` : '';
  const inBreak = losesSeat + (endsAll && `${endsAll} ${subs.needsInvite}`);

  function cancel() {
    const offer = plan.status === 'active' && plan.saveOffer;
    const after = (hasPaidTime() ? subs.cancelBody(paidUntil) : subs.cancelNowBody) + endsAll;
    if (!offer) return ask(subs.cancelTitle, after, does('cancel', subs.cancel));
    const what =
      offer.kind === 'pause' ? subs.pauseOffer(offer.months) : subs.discounted(offer.percent, offer.cycles);
    return ask(
      subs.offerTitle,
      subs.offerBody(what, after, offer.kind === 'pause' ? inBreak : ''),
      does('accept', subs.takeOffer),
      does('cancel', subs.cancel),
    );
  }

  return {
    isChanging: change.isPending,
    isChangingMethod: method.isPending,
    changeMethod: () => method.mutate(),
    pause: () => ask(subs.pauseTitle, subs.pauseBody(paidUntil) + inBreak, does('pause', subs.pause)),
    resume: () =>
      hasPaidTime()
        ? change.mutate('resume')
        : ask(
            subs.resumeTitle,
            [subs.resumeBody(rupees(duePaise(plan))), groupEnd].filter(Boolean).join(' '),
            does('resume', subs.resume),
          ),
    cancel,
  };
}
