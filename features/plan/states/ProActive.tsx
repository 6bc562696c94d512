/*
 * Shows the page of a running Pro plan: price and renewal day, the switch for automatic renewal,
 * the fees, past payments and custom plans. Everything shown comes from the plan and payments
 * handed in, and presses go out through the actions. The only state kept here is a counter that
 * rebuilds the switch.
 */
import { useState } from 'react';

import type { CreatorPlan, PlanPayment } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Toggle } from '@/kit/choices/Toggle';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { CustomPlans } from '../CustomPlans';
import { FeeTable } from '../FeeTable';
import { PlanCard } from '../PlanCard';
import { planDay } from '../planFigures';
import { PlanPayments } from '../PlanPayments';
import type { PlanActions } from '../usePlanActions';

interface ProActiveProps {
  plan: CreatorPlan;
  payments: readonly PlanPayment[];
  actions: PlanActions;
}

/** Pro is paid and running. */
export function ProActive({ plan, payments, actions }: ProActiveProps) {
  const { growth, manageTab } = useStrings();
  const texts = manageTab.planState;
  // A switch that was turned off is made anew: it shows the plan's value until the creator has confirmed.
  const [timesAsked, setTimesAsked] = useState(0);
  // The saving line appears only above zero; at zero or below the card gets null instead.
  const { autoRenews, estimatedMonthlySavingPaise: savingPaise } = plan;
  // Without a day the card's right side stays blank, while the renewal row still passes the value
  // to its text.
  const day = planDay(plan.planRenewsAt);
  const price = wholeRupees(plan.pricePaise);
  // Turning on acts at once, but turning off only asks. The counter is the Toggle's key, so going
  // from 0 to 1 makes React mount a new switch that starts from autoRenews, still true if the
  // creator keeps renewal on.
  function onSwitch(on: boolean) {
    if (on) return actions.onAutoRenew(true);
    setTimesAsked(timesAsked + 1);
    return actions.onAskOff();
  }
  // A halted mandate puts its own text in place of this hint. The row also stays for a plan that
  // already renews when autoRenewAvailable is false, so renewal can still be turned off.
  const renewHint = autoRenews ? texts.renewHint(price) : undefined;
  return (
    <Stack>
      <PlanCard
        kicker={texts.proKick}
        right={day && (autoRenews ? texts.renews : texts.ends)(day)}
        big={price}
        small={texts.perMonth}
        line={savingPaise > 0 ? texts.kept(wholeRupees(savingPaise)) : null}
      />
      {plan.autoRenewAvailable || autoRenews ? (
        <FormCard>
          <FormRow
            label={texts.renewAuto}
            value={(autoRenews ? texts.renewOn : texts.renewOff)(day)}
            chevron={false}
            hint={plan.mandateStatus === 'halted' ? growth.plan.autoRenewHalted : renewHint}
            trailing={
              <Toggle
                key={timesAsked}
                value={autoRenews}
                accessibilityLabel={texts.renewAuto}
                disabled={actions.busy}
                onValueChange={onSwitch}
              />
            }
          />
        </FormCard>
      ) : null}
      {autoRenews ? null : (
        <Button title={growth.plan.extend} disabled={actions.busy} onPress={actions.onPay} />
      )}
      <SectionLabel text={texts.feeHead} />
      <FeeTable plan={plan} />
      <PlanPayments payments={payments} />
      <CustomPlans />
    </Stack>
  );
}
