/*
 * Holds the bars at the foot of the plan's page, one for each state that needs a button there.
 * They keep no state: each press goes to the shared PlanActions, and a button that starts a
 * payment or renewal is disabled while those actions are busy. The bottom inset is passed on to
 * the ActionBar.
 */
import { useRouter } from 'expo-router';

import type { CreatorPlan } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';

import { SUPPORT_HREF } from '../CustomPlans';
import { backDay, feePct, membershipFee } from '../planFigures';
import type { PlanActions } from '../usePlanActions';

interface BarProps {
  plan: CreatorPlan;
  actions: PlanActions;
  /** The bottom inset. */
  bottom: number;
}

/**
 * Approval is the same call as switching renewal on, which opens the mandate's checkout.
 */
export function ProPendingBar({ actions, bottom }: Omit<BarProps, 'plan'>) {
  const texts = useStrings().manageTab.planState;
  return (
    <ActionBar bottomInset={bottom}>
      <Button title={texts.approveBtn} disabled={actions.busy} onPress={() => actions.onAutoRenew(true)} />
    </ActionBar>
  );
}

export function ProCompBar({ plan, actions, bottom }: BarProps) {
  // Asking support only leads to another page, so that button stays usable while an action is
  // busy.
  const router = useRouter();
  const texts = useStrings().manageTab.planState;
  return (
    <ActionBar bottomInset={bottom}>
      <ButtonRow>
        <Button variant="secondary" title={texts.askUs} onPress={() => router.push(SUPPORT_HREF)} />
        <Button title={texts.payFrom(backDay(plan))} disabled={actions.busy} onPress={actions.onPay} />
      </ButtonRow>
    </ActionBar>
  );
}

export function ProTrialBar({ plan, actions, bottom }: BarProps) {
  const { proTrial } = useStrings();
  // Read out as the button's hint, so price and fee are known before the press; ProTrial shows the
  // same terms in its upgrade option.
  const terms = proTrial.upgradeMeta(wholeRupees(plan.pricePaise), feePct(membershipFee(plan).proBps));
  return (
    <ActionBar bottomInset={bottom}>
      <Button
        title={proTrial.upgrade}
        accessibilityHint={terms}
        disabled={actions.busy}
        onPress={actions.onPay}
      />
    </ActionBar>
  );
}

export function ProFailedBar({ plan, actions, bottom }: BarProps) {
  const texts = useStrings().manageTab.planState;
  // Changing the method sets up a new mandate where automatic renewal is available. Elsewhere it
  // starts the same payment by hand as the button beside it.
  const { busy, onPay, onAutoRenew } = actions;
  return (
    <ActionBar bottomInset={bottom}>
      <ButtonRow>
        <Button
          variant="secondary"
          title={texts.changeMethod}
          disabled={busy}
          onPress={plan.autoRenewAvailable ? () => onAutoRenew(true) : onPay}
        />
        <Button title={texts.payNow(wholeRupees(plan.pricePaise))} disabled={busy} onPress={onPay} />
      </ButtonRow>
    </ActionBar>
  );
}
