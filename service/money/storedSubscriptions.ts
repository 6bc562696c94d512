import type { PlanInterval, Subscription } from '@/contract/subscriptions';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import type { World } from '../world/World';
import { demoPlans } from './demoPlans';

export interface StoredSubscription extends Subscription {
  buyerId: string;
}

const MONTHS = { month: 1, quarter: 3, year: 12 } satisfies Record<PlanInterval, number>;

/** A period that begins on the 31st ends on the last day of a shorter month. */
export function periodEnd(from: string, interval: PlanInterval) {
  const end = new Date(from);
  const day = end.getUTCDate();
  end.setUTCMonth(end.getUTCMonth() + MONTHS[interval]);
  if (end.getUTCDate() !== day) end.setUTCDate(0);
  return end.toISOString();
}

export const isLive = ({ status }: Subscription) => status !== 'cancelled' && status !== 'expired';

/** Of everyone, oldest first. */
export const subscriptionsOf = keptFor((world: World): StoredSubscription[] =>
  demoPlans(world).map(
    ({ community, group, productId, name, buyerId, pricePaise, interval, paidAt }, at) => ({
      id: demoId(`subscription ${group.id} ${buyerId}`),
      buyerId,
      communityId: community.id,
      productId,
      status: 'active',
      product: { name, pricePaise, interval },
      group: { id: group.id, name },
      currentPeriodEnd: periodEnd(paidAt, interval),
      cancelAtPeriodEnd: false,
      paymentMethodChangePending: false,
      imported: false,
      invoices: [
        {
          id: demoId(`invoice ${group.id} ${buyerId}`),
          number: `ZM/${paidAt.slice(0, 4)}/${100 + at}`,
          amountPaise: pricePaise,
          issuedAt: paidAt,
        },
      ],
    }),
  ),
);
