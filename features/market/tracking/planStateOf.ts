import type { Subscription } from '@/contract/subscriptions';
import { planIsLive } from '@/core/format/plans';

export type SubscriptionState =
  | 'ended'
  | 'store'
  | 'pending'
  | 'imported'
  | 'failed'
  | 'grace'
  | 'paused'
  | 'ending'
  | 'trial'
  | 'switch'
  | 'plain';

type Facts = Pick<Subscription, 'status' | 'route' | 'imported' | 'cancelAtPeriodEnd' | 'pendingChange'>;

/** How a plan is shown. Where several things hold, the first one counts. */
export function planStateOf({
  status,
  route,
  imported,
  cancelAtPeriodEnd,
  pendingChange,
}: Facts): SubscriptionState {
  if (!planIsLive({ status })) return 'ended';
  if (route === 'store') return 'store';
  if (status === 'pending') return 'pending';
  if (imported) return 'imported';
  if (status === 'past_due') return 'failed';
  if (status === 'grace' || status === 'paused') return status;
  if (cancelAtPeriodEnd) return 'ending';
  if (status === 'trialing') return 'trial';
  return pendingChange ? 'switch' : 'plain';
}
