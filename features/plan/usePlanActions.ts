/*
 * Joins all that the plan's page can do: pay for a month, switch renewal, start the trial. Each is
 * a mutation of its own, but together they make one busy flag, and all of them write to or reread
 * the same cached plan. An upgrade whose outcome stays open is followed further by useOpenPayment
 * or useLateRestore, which clear it once it is settled.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { CreatorPlan } from '@/contract/plans';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { planQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { useOpenPayment } from '@/features/payments/open/useOpenPayment';
import { useLateRestore } from '@/features/payments/play/useLateRestore';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { showToast } from '@/kit/dialogs/showToast';

import { planDay } from './planFigures';
import { changeRenewal, PRO_ID, upgradePlan } from './planPayments';

/** What the plan's page hands to its cards and bars. */
export interface PlanActions {
  busy: boolean;
  onPay: () => void;
  onAutoRenew: (on: boolean) => void;
  onAskOff: () => void;
}

/**
 * The one cache key for the plan; edits and rereads must share it, or the page would keep showing
 * an old plan.
 */
const { queryKey } = planQuery();

const onError = (error: Error) => showToast(error, { tone: 'failed' });

/** All that a creator can do with the plan, one thing at a time. */
export function usePlanActions(plan: CreatorPlan) {
  const client = useQueryClient();
  const { start } = useCheckoutRoute();
  const { growth, checkout } = useStrings();
  const texts = growth.plan;
  // Turns true when upgradePlan reports that the payment window is behind it and the wait for the
  // server begins.
  const [isWaiting, setIsWaiting] = useState(false);
  const readAgain = () => void client.invalidateQueries({ queryKey });

  function onPaid() {
    // Shows Pro before the reread arrives. Only a free plan is changed; a missing one stays
    // missing.
    client.setQueryData(queryKey, (old) => (old?.plan === 'free' ? { ...old, plan: 'pro' as const } : old));
    showToast(texts.paid);
  }
  const upgrade = useMutation({
    mutationFn: () => upgradePlan(start, texts, () => setIsWaiting(true)),
    onError,
    // Runs after failure too, so the waiting state cannot stick.
    onSettled() {
      setIsWaiting(false);
      readAgain();
    },
  });
  const { earlier } = useOpenPayment([PRO_ID], upgrade.isPending, (verdict) => {
    // Clears the old outcome first; an 'unconfirmed' left behind would keep waitsForPlay true once
    // earlier is gone.
    upgrade.reset();
    if (verdict === 'paid') onPaid();
    if (verdict === 'failed') showToast(checkout.failed, { tone: 'failed' });
  });
  // Google Play has no order that could be asked after.
  const waitsForPlay = upgrade.data === 'unconfirmed' && !earlier;
  // The reset removes 'unconfirmed', which ends waitsForPlay and with it the busy flag.
  useLateRestore(waitsForPlay, () => waitsForPlay && upgrade.reset());

  const renewal = useOptimisticMutation({
    mutationFn: (on: boolean) => changeRenewal(on, start, texts),
    keys: [queryKey],
    // Switching on also marks the mandate as pending, since it still needs approval; switching off
    // leaves mandateStatus alone because spreading false adds nothing.
    apply: (cache, on) =>
      cache.setQueryData(
        queryKey,
        (old) => old && { ...old, autoRenews: on, ...(on && { mandateStatus: 'pending' }) },
      ),
    invalidate: [queryKey],
    onError,
  });

  const trial = useMutation({
    mutationFn: () => answerOf(api.POST('/v1/me/plan/trial')),
    // The answer is the whole plan, so it replaces the cached one directly.
    onSuccess: (started) => void client.setQueryData(queryKey, started),
    onError,
    onSettled: readAgain,
  });

  const actions: PlanActions = {
    busy: upgrade.isPending || waitsForPlay || renewal.isPending || trial.isPending,
    // Given here, the callback runs only for the latest press, and only while the page is there.
    onPay: () => upgrade.mutate(undefined, { onSuccess: (outcome) => outcome === 'paid' && onPaid() }),
    onAutoRenew: (on) => renewal.mutate(on),
    // Nothing is sent until the creator confirms in the dialog; keeping renewal on has no handler.
    onAskOff: () =>
      showDialog({
        title: texts.offTitle,
        message: texts.offBody(planDay(plan.planRenewsAt)),
        buttons: [
          { label: texts.turnOff, kind: 'danger', onPress: () => renewal.mutate(false) },
          { label: texts.keepOn, kind: 'quiet' },
        ],
      }),
  };
  return {
    actions,
    isWaiting,
    earlier: waitsForPlay ? ('awaited' as const) : earlier,
    isStartingTrial: trial.isPending,
    startTrial: () => trial.mutate(),
  };
}
