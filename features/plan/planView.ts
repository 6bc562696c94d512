import type { CreatorPlan } from '@/contract/plans';

export type PlanViewKind = 'failed' | 'comp' | 'trial' | 'active' | 'pending' | 'back' | null;

/** Which state the plan's page shows; none for a custom plan, and for a free one that was never more. */
export function planView(
  { plan, status, mandateStatus, autoRenews, planRenewsAt }: CreatorPlan,
  now: number,
): PlanViewKind {
  if (plan === 'custom') return null;
  if (status === 'grace') return 'failed';
  if (status === 'comp' || status === 'trial') return status;
  if (plan === 'pro') return mandateStatus === 'pending' && !autoRenews ? 'pending' : 'active';
  return planRenewsAt && Date.parse(planRenewsAt) <= now ? 'back' : null;
}

export type HomePlanCardKind = 'trial' | 'pro' | 'trialEnded' | 'welcome' | 'saving' | null;

export function homePlanCard({
  plan,
  status,
  trialEnded,
  showWelcome,
  showSaving,
}: CreatorPlan): HomePlanCardKind {
  if (plan === 'pro') return status === 'trial' ? 'trial' : 'pro';
  if (plan === 'free' && trialEnded) return 'trialEnded';
  if (showWelcome) return 'welcome';
  return showSaving ? 'saving' : null;
}

/** The creator's last time on Pro was the trial. */
export const trialJustEnded = ({ plan, trial, planRenewsAt }: CreatorPlan) =>
  plan === 'free' &&
  trial.outcome === 'expired' &&
  Date.parse(trial.endsAt ?? '') === Date.parse(planRenewsAt ?? '');
