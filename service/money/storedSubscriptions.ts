import { INDIA_MS } from '@/contract/agreed/indiaDates';
import type { PlanInterval, Subscription } from '@/contract/subscriptions';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { DAY_MS, hasCome } from '../frame/indiaDays';
import { moment } from '../world/clock';
import type { World } from '../world/World';
import { demoPlans } from './demoPlans';
import { demoPlanList } from './demoPlanList';

export interface StoredSubscription extends Subscription {
  buyerId: string;
  /** What it opened was taken back: whoever comes into its group now has another way in. */
  isClosed?: boolean;
  /** The day of the month on which it is paid. */
  payDay?: number;
  /** The day by which its buyer has heard to pay, after a payment that failed. */
  toldUnpaid?: string;
  /** The number under which the creator's list of who has paid elsewhere had it. */
  paidAs?: string | null;
  /** The day that this list told last. */
  listed?: string;
}

/** What its next payment costs less. */
export const discountOf = ({ discount, product }: Pick<Subscription, 'discount' | 'product'>) =>
  Math.round((product.pricePaise * (discount?.percent ?? 0)) / 100);

export const MONTHS = { month: 1, quarter: 3, year: 12 } satisfies Record<PlanInterval, number>;

/** What is paid on the 31st is paid on the last day of a shorter month, and on the 31st again after it. */
export function payDayFrom(from: string, before = 0) {
  const day = (time: number) => new Date(time + INDIA_MS).getUTCDate();
  const isLast = day(Date.parse(from) + DAY_MS) === 1;
  return isLast ? Math.max(before, day(Date.parse(from))) : day(Date.parse(from));
}

/** By India's calendar. A period that begins on the 31st ends on the last day of a shorter month. */
export function monthsLater(from: string, months: number, day = payDayFrom(from)) {
  const end = new Date(Date.parse(from) + INDIA_MS);
  end.setUTCMonth(end.getUTCMonth() + months, day);
  if (end.getUTCDate() !== day) end.setUTCDate(0);
  return new Date(end.getTime() - INDIA_MS).toISOString();
}

/** When a plan's time ends with so many more months, or fewer. */
export const movedEnd = (plan: StoredSubscription, months: number, from = plan.currentPeriodEnd) =>
  monthsLater(from, months, payDayFrom(from, plan.payDay));

export const periodEnd = (from: string, interval: PlanInterval) => monthsLater(from, MONTHS[interval]);

export const isLive = ({ status }: Subscription) => status !== 'cancelled' && status !== 'expired';

export const accessEnd = ({ accessUntil, graceEndsAt, currentPeriodEnd }: Subscription) =>
  [accessUntil ?? '', graceEndsAt ?? '', currentPeriodEnd].toSorted().at(-1)!;

/** Its buyer has what it opens. A plan that rests is live, but opens nothing once its paid time is over. */
export const opensNow = (plan: Subscription) =>
  plan.status !== 'pending' && isLive(plan) && !hasCome(accessEnd(plan));

/** How the plans of the demo stand that are not simply running. Their buyers have heard of it before it begins. */
const standing = (status: Subscription['status']): Partial<StoredSubscription> => {
  const failed = { status, state: 'payment_failed' };
  const [soon, later] = [moment('+3d 10:00'), moment('+5d 10:00')];
  if (status === 'past_due')
    return { ...failed, currentPeriodEnd: moment('2d 10:00'), accessUntil: later, toldUnpaid: later };
  if (status === 'grace')
    return { ...failed, currentPeriodEnd: moment('4d 10:00'), graceEndsAt: soon, toldUnpaid: soon };
  if (status === 'paused') return { status, pausedUntil: moment('+34d 10:00') };
  if (status === 'trialing')
    return {
      status,
      trialEndsAt: moment('+4d 10:00'),
      currentPeriodEnd: moment('+4d 10:00'),
      invoices: [],
    };
  return {};
};

/** Of everyone, oldest first. */
export const subscriptionsOf = keptFor((world: World): StoredSubscription[] => [
  ...demoPlanList(),
  ...demoPlans(world).map(
    (
      { community, group, productId, name, buyerId, pricePaise, interval, status, own, paidAt },
      at,
    ): StoredSubscription => ({
      id: demoId(`subscription ${group.id} ${buyerId}`),
      buyerId,
      communityId: community.id,
      productId,
      status: 'active',
      product: { name, pricePaise, interval },
      group: { id: group.id, name },
      currentPeriodEnd: periodEnd(paidAt, interval),
      payDay: payDayFrom(paidAt),
      cancelAtPeriodEnd: false,
      paymentMethodChangePending: false,
      imported: false,
      invoices: [
        {
          id: demoId(`invoice ${group.id} ${buyerId}`),
          number: `ZM/${paidAt.slice(0, 4)}/${100 + at}`,
          amountPaise: pricePaise,
          issuedAt: paidAt,
          interval,
        },
      ],
      ...standing(status),
      ...own,
    }),
  ),
]);

/** What else a person pays for the same thing. */
export const otherPlans = (
  world: World,
  { id, buyerId, productId }: Pick<StoredSubscription, 'buyerId' | 'productId'> & { id: string | null },
) =>
  subscriptionsOf(world).filter(
    (plan) =>
      plan.id !== id &&
      plan.buyerId === buyerId &&
      plan.productId === productId &&
      plan.status !== 'pending' &&
      isLive(plan),
  );
