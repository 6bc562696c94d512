/*
 * Shows Pro between its first payment and the approval of automatic renewal. A line of three steps
 * puts the payment as done, the approval as current and the first automatic charge as next, and a
 * row below repeats that renewal is waiting. Nothing can be pressed here; the button for approval
 * is in ProPendingBar.
 */
import type { CreatorPlan } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';

import { PlanCard } from '../PlanCard';
import { planDay } from '../planFigures';

/** The first month is paid; the renewal waits for the creator's approval. */
export function ProPending({ plan, firstPaidAt }: { plan: CreatorPlan; firstPaidAt?: string }) {
  const texts = useStrings().manageTab.planState;
  // One price serves the card, the month already paid and the first automatic charge, so the three
  // agree.
  const price = wholeRupees(plan.pricePaise);
  // This is the day of the first automatic charge and also the day named in the closing note. The
  // paid step has its own date: firstPaidAt, or the plan's start when no such payment is handed
  // in.
  const day = planDay(plan.planRenewsAt);
  return (
    <Stack>
      <PlanCard kicker={texts.proOnKick} big={price} small={texts.perMonth} line={texts.proOnLine} />
      <SectionLabel text={texts.setUpAuto} />
      <Card>
        <StepLine
          flushEnd
          steps={[
            {
              title: texts.firstPaid,
              meta: texts.firstPaidMeta(price, planDay(firstPaidAt ?? plan.planStartedAt)),
              state: 'done',
            },
            { title: texts.approve, meta: texts.approveMeta, state: 'now' },
            { title: texts.firstCharge(day), meta: texts.firstChargeMeta(price), state: 'next' },
          ]}
        />
      </Card>
      <FormCard>
        <FormRow
          label={texts.renewAuto}
          value={texts.waiting}
          chevron={false}
          trailing={<Tag label={texts.pendingTag} tone="gold" style={{ alignSelf: 'center' }} />}
        />
      </FormCard>
      <Note kitIcon="info" text={texts.skip(day)} />
    </Stack>
  );
}
