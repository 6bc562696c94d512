/*
 * Tells whether a subscription still counts as live, and spreads a plan's price over the months it
 * pays for.
 */
import type { PlanInterval, Subscription } from '@/contract/subscriptions';

export const planIsLive = ({ status }: Pick<Subscription, 'status'>) =>
  status !== 'cancelled' && status !== 'expired';

const MONTHS: Record<PlanInterval, number> = { month: 1, quarter: 3, year: 12 };

/** For how many months a plan is paid at once. */
export const planMonths = (interval: PlanInterval | null | undefined) => (interval ? MONTHS[interval] : 1);

/**
 * Rounded months need not add up to the price: 100,000 paise a quarter give 33,333.
 */
export const paiseForMonth = (pricePaise: number, interval: PlanInterval | null | undefined) =>
  Math.round(pricePaise / planMonths(interval));
