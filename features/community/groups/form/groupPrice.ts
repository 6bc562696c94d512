/*
 * Decides whether a group needs a price of its own, and turns the typed price into the plan that
 * is sent.
 */
import type { GroupType, NewGroup } from '@/contract/group';
import { typedPaise } from '@/core/format/money';

export type PlanInterval = NonNullable<NewGroup['plan']>['interval'];

/**
 * In paise, so one rupee: '1' gives 100 and passes, '0.99' gives 99 and does not.
 */
export const MIN_PLAN_PAISE = 100;

export const paiseOf = (priceText: string) => typedPaise(priceText) ?? 0;

/** `count`: the plans that the group comes with. `covered`: it only comes with a purchase. */
export const needsGroupPrice = (type: GroupType, count: number, covered: boolean) =>
  type === 'premium' && count === 0 && !covered;

/**
 * Null means either that no price is needed or that it is too low; `groupPriceReady` tells the two
 * apart.
 */
export function groupPlan(
  type: GroupType,
  count: number,
  covered: boolean,
  priceText: string,
  interval: PlanInterval,
) {
  const pricePaise = paiseOf(priceText);
  return needsGroupPrice(type, count, covered) && pricePaise >= MIN_PLAN_PAISE
    ? { pricePaise, interval }
    : null;
}

/**
 * Only whether a plan results matters here, so the interval passed can be any.
 */
export const groupPriceReady = (type: GroupType, count: number, covered: boolean, priceText: string) =>
  !needsGroupPrice(type, count, covered) || groupPlan(type, count, covered, priceText, 'month') !== null;
