/*
 * Builds the page on which a creator sees and changes their plan. PlanUpgrade loads the plan and
 * hands it to PlanPage, which asks planView for the state the plan is in and uses that one answer
 * for both the body and the bar at the foot. A null view covers two cases, a custom plan and a
 * creator who can be offered Pro, so the plan's name is checked as well. Paying and starting a
 * trial both come from usePlanActions, whose busy flag disables the pay buttons drawn here.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CreatorPlan, PlanPayment } from '@/contract/plans';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { useNow } from '@/kit/useNow';
import { goBack } from '@/shell/goBack';

import { CustomPlans } from './CustomPlans';
import { FeeTable } from './FeeTable';
import type { PickedPlan } from './free/FreeChoice';
import { FreePlan } from './free/FreePlan';
import { TrialOffer } from './free/TrialOffer';
import { PlanCard } from './PlanCard';
import { PlanPayments } from './PlanPayments';
import { planPaymentsQuery } from './planPayments';
import { planView } from './planView';
import { ProCompBar, ProFailedBar, ProPendingBar, ProTrialBar } from './states/planBars';
import { ProActive } from './states/ProActive';
import { ProComp } from './states/ProComp';
import { ProPending } from './states/ProPending';
import { ProTrial } from './states/ProTrial';
import { BackOnFree, ProFailed } from './states/WithoutPro';
import { usePlanActions } from './usePlanActions';

/**
 * Has no price and no pay button: it shows the fees, past payments and a way to get in touch.
 */
function CustomPlan({ plan, payments }: { plan: CreatorPlan; payments: readonly PlanPayment[] }) {
  const { growth, manageTab } = useStrings();
  return (
    <Stack>
      <PlanCard kicker={growth.plan.customKick} line={growth.plan.customLine} />
      <SectionLabel text={manageTab.planState.feeHead} />
      <FeeTable plan={plan} />
      <PlanPayments payments={payments} />
      <CustomPlans />
    </Stack>
  );
}

/**
 * Mounted only with a loaded plan, so its hooks and its state never have to deal with a missing
 * one.
 */
function PlanPage({ plan }: { plan: CreatorPlan }) {
  const router = useRouter();
  const { growth } = useStrings();
  const texts = growth.plan;
  const now = useNow();
  const bottom = useSafeBottom();
  // Stays an empty list while the payments load or if they cannot be had. The page shows
  // regardless, and PlanPayments draws nothing for it.
  const { data: payments = [] } = useQuery(planPaymentsQuery());
  const { actions, isWaiting, earlier, isStartingTrial, startTrial } = usePlanActions(plan);
  // What happens to whoever changes nothing: only the payment keeps Pro.
  const [stay, setStay] = useState(false);
  // Kept here rather than in FreePlan because the choice is made in the body but decides which
  // button the footer shows.
  const [picked, setPicked] = useState<PickedPlan>('pro');
  const bar = { plan, actions, bottom };

  const view = planView(plan, now);
  // A custom plan also has a null view, so without the second test it would get the offer of Pro
  // under its own content.
  const isOffer = view === null && plan.plan !== 'custom';
  // A trial is offered only if the plan grants days and none has an end date yet. Another action
  // in progress hides the offer, but its own start does not, so the card stays up to show its
  // starting text.
  const mayTry = plan.proTrialDays > 0 && !plan.trial.endsAt && (isStartingTrial || !actions.busy);

  // At most one bar is returned, and the tests follow the same view as the body, so the two cannot
  // disagree.
  function footer() {
    if (view === 'failed') return <ProFailedBar {...bar} />;
    if (view === 'comp') return <ProCompBar {...bar} />;
    if (view === 'trial') return <ProTrialBar {...bar} />;
    if (view === 'pending') return <ProPendingBar actions={actions} bottom={bottom} />;
    // Views without a bar, such as active and back, end here, and so does a custom plan.
    if (!isOffer) return null;
    return (
      <ActionBar bottomInset={bottom}>
        {picked === 'pro' ? (
          <Button title={texts.getPro} disabled={actions.busy} onPress={actions.onPay} />
        ) : (
          <Button variant="secondary" title={texts.stayFree} onPress={() => goBack(router)} />
        )}
      </ActionBar>
    );
  }

  // The first day paid for is read from the last payment in the list, which holds only while the
  // list runs from newest to oldest. With no payments it is undefined.
  return (
    <ManagePage title={texts.title} purpose={texts.purpose} footer={footer()}>
      {isWaiting || earlier ? (
        <View style={styles.waiting}>
          <CheckingNote earlier={earlier ?? undefined} text={earlier ? undefined : ''} />
        </View>
      ) : null}
      {view === 'failed' ? <ProFailed plan={plan} /> : null}
      {view === 'comp' ? <ProComp plan={plan} /> : null}
      {view === 'trial' ? <ProTrial plan={plan} stay={stay} onStay={setStay} now={now} /> : null}
      {view === 'active' ? <ProActive plan={plan} payments={payments} actions={actions} /> : null}
      {view === 'pending' ? (
        <Stack>
          <ProPending plan={plan} firstPaidAt={payments.at(-1)?.periodStart} />
          <Button variant="secondary" title={texts.extend} disabled={actions.busy} onPress={actions.onPay} />
          <PlanPayments payments={payments} />
        </Stack>
      ) : null}
      {view === 'back' ? <BackOnFree plan={plan} actions={actions} /> : null}
      {view === 'back' ? <PlanPayments payments={payments} /> : null}
      {plan.plan === 'custom' ? <CustomPlan plan={plan} payments={payments} /> : null}
      {isOffer ? (
        <FreePlan
          plan={plan}
          picked={picked}
          onPick={setPicked}
          trial={mayTry && <TrialOffer plan={plan} busy={isStartingTrial} onStart={startTrial} />}
        />
      ) : null}
    </ManagePage>
  );
}

/** What the creator pays the platform, and all that can be done about it. */
export function PlanUpgrade() {
  const { title } = useStrings().growth.plan;
  // TanStack Query keeps the data it has when a later fetch fails, so a plan once loaded stays on
  // screen. The error and its retry are seen only when there is no plan at all.
  const { data: plan, error, refetch } = useQuery(planQuery());
  return plan ? (
    <PlanPage plan={plan} />
  ) : (
    <ManagePageLoading title={title} error={error} onRetry={() => void refetch()} />
  );
}

const styles = StyleSheet.create({ waiting: { marginBottom: 12 } });
