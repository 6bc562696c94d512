/*
 * Fills the place of a Pro list with an offer to upgrade, or, for a moderator, with a line naming
 * the creator whose plan counts. The price on the button comes from the plan query; until that has
 * data the button carries plain wording.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { EmptyState } from '@/kit/states/EmptyState';
import { toHref } from '@/shell/toHref';

import { useProOwner } from './useProOwner';

/** Stands in place of a list that comes with the Pro plan. */
export function AiProEmpty({ title, body }: { title?: string; body?: string }) {
  const router = useRouter();
  const { queueProTitle, queueProBody, queueProCta, seePro, proOf } = useStrings().aiA0.states;
  const { data: plan } = useQuery(planQuery());
  const owner = useProOwner();
  // No button and no custom body here: a moderator's own plan would not unlock the list. The hooks
  // stay above this return so that their order holds.
  if (owner)
    return <EmptyState icon="zap" kitIcon="sparkle" title={title ?? queueProTitle} body={proOf(owner)} />;
  return (
    <EmptyState
      icon="zap"
      kitIcon="sparkle"
      title={title ?? queueProTitle}
      body={body ?? queueProBody}
      action={plan ? queueProCta(rupees(plan.pricePaise)) : seePro}
      actionSize="full"
      onAction={() => router.push(toHref('/growth/plan'))}
    />
  );
}
