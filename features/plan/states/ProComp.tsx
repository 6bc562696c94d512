/*
 * Shows a Pro plan that costs nothing for now, as a card with a zero price and a line of three
 * steps: when it started, the fee that holds now, and the return to the free fee. It only reads
 * the plan and offers no action of its own.
 */
import type { CreatorPlan } from '@/contract/plans';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';

import { PlanCard } from '../PlanCard';
import { backDay, feePct, membershipFee, planDay } from '../planFigures';

/** Pro was given free of charge for a time. */
export function ProComp({ plan }: { plan: CreatorPlan }) {
  const texts = useStrings().manageTab.planState;
  // The present step shows the Pro fee and the next step the free one; swapping them would promise
  // the wrong change.
  const { freeBps, proBps } = membershipFee(plan);
  const day = planDay(plan.planRenewsAt);
  return (
    <Stack>
      <PlanCard kicker={texts.compKick} big="₹0" small={texts.until(day)} line={texts.compLine(day)} />
      <SectionLabel text={texts.nextHead} />
      <Card>
        <StepLine
          flushEnd
          steps={[
            { title: texts.compStarted, meta: texts.compFrom(planDay(plan.planStartedAt)), state: 'done' },
            { title: texts.compFees(day), meta: texts.onMemberships(feePct(proBps)), state: 'now' },
            {
              title: texts.compBack(backDay(plan)),
              meta: texts.compBackMeta(feePct(freeBps)),
              state: 'next',
            },
          ]}
        />
      </Card>
      <Note kitIcon="lock" text={texts.compLocked} />
    </Stack>
  );
}
