/*
 * Shows one plan with its price, the groups it opens, and what it brings in: paying members, the
 * sum for a month, and overdue payments. The figures are worked out at each render from the lists
 * passed in, so those must be complete for the numbers to be right.
 */
import type { Group } from '@/contract/group';
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { shortRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { priceTextOf } from '@/features/purchases/plans/planRules';

import { ManageMoney04Card as PlanNumbers } from './designs/ManageMoney04';
import { figuresOf, openedBy, type PlanGroup } from './planFigures';

interface PlanSummaryProps {
  plan: PlanGroup;
  groups: readonly Group[];
  subs: readonly CommunitySubscription[];
  /** Left out for those who may only look. */
  onEdit?: () => void;
}

/** A plan and what it brings in. */
export function PlanSummary({ plan, groups, subs: all, onEdit }: PlanSummaryProps) {
  // `subs` is a set of words here, which is why the subscriptions go by `all`.
  const { plans, subs } = useStrings();
  const { paying, monthPaise, overdue } = figuresOf(plan, all);
  // A plan without a price is shown as 0 a month instead of failing.
  const { pricePaise = 0, interval = 'month' } = plan.price ?? {};
  return (
    <PlanNumbers
      h={plan.name}
      mPart1={priceTextOf({ name: plan.name, pricePaise, interval }, subs)}
      mPart2={plans.groups(openedBy(plan, groups))}
      payingValue={String(paying)}
      aMonthValue={shortRupees(monthPaise)}
      overdueValue={String(overdue)}
      onEdit={onEdit}
      buttons={{ onEdit: { 'aria-label': plans.editOf(plan.name) } }}
    />
  );
}
