import type { Subscription } from '@/contract/subscriptions';
import { platformTime } from '@/core/clock/platformTime';
import { byText } from '@/core/format/byText';
import { paiseForMonth, planIsLive } from '@/core/format/plans';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { type SubscriptionState, planStateOf } from '@/features/market/tracking/planStateOf';
import type { TagTone } from '@/kit/marks/Tag';
import type { Strings } from '@/strings/Strings';

export const planHasFailed = ({ status }: Subscription) =>
  status === 'past_due' || status === 'grace' || status === 'expired';

export const monthlyPaise = ({ product }: Pick<Subscription, 'product'>) =>
  paiseForMonth(product.pricePaise, product.interval);

/** What its next payment takes, and for how long: a change may begin with it, and a discount may still run. */
export function nextPriceOf({
  product,
  pendingChange,
  discount,
  currentPeriodEnd,
}: Subscription): Subscription['product'] {
  const isChanged = pendingChange && Date.parse(pendingChange.startsAt) <= Date.parse(currentPeriodEnd);
  const price = isChanged ? pendingChange : product;
  const off = Math.round((price.pricePaise * (discount?.percent ?? 0)) / 100);
  return { ...price, pricePaise: price.pricePaise - off };
}

export const duePaise = (plan: Subscription) => nextPriceOf(plan).pricePaise;

export const nameOfPlan = ({ group, product }: Subscription) => group?.name ?? product.name;

export const accessEndOf = (plan: Subscription) =>
  plan.accessUntil ?? plan.graceEndsAt ?? plan.currentPeriodEnd;

export const PLAN_SECTIONS = ['renewing', 'waiting', 'ending', 'past'] as const;

/** Nothing renews it by itself any more, and its last day has passed. */
const hasRunOut = (plan: Subscription) =>
  (plan.status === 'past_due' || plan.status === 'grace' || plan.cancelAtPeriodEnd || plan.imported) &&
  Date.parse(accessEndOf(plan)) <= platformTime();

/** A plan that is paused or was never paid costs nothing, so it does not count as renewing. */
export function sectionOfPlan(plan: Subscription): (typeof PLAN_SECTIONS)[number] {
  if (!planIsLive(plan) || hasRunOut(plan)) return 'past';
  if (plan.cancelAtPeriodEnd || plan.imported) return 'ending';
  return plan.status === 'paused' || plan.status === 'pending' ? 'waiting' : 'renewing';
}

/** Those that renew before those that end, each with the latest end of period first. */
export const sortPlans = (plans: readonly Subscription[]) =>
  plans.toSorted(
    (a, b) =>
      Number(a.cancelAtPeriodEnd) - Number(b.cancelAtPeriodEnd) ||
      byText(b.currentPeriodEnd, a.currentPeriodEnd),
  );

export const monthlyTotalPaise = (plans: readonly Subscription[]) =>
  plans
    .filter((plan) => sectionOfPlan(plan) === 'renewing' && !plan.standsStill)
    .reduce((sum, plan) => sum + monthlyPaise({ product: nextPriceOf(plan) }), 0);

export function statusTextOf(plan: Subscription, texts: Strings['subs']) {
  const words: Partial<Record<string, string>> = texts.status;
  const section = sectionOfPlan(plan);
  if (planIsLive(plan) && plan.state === 'payment_failed')
    return texts.failedUntil(shortDate(accessEndOf(plan)));
  if (section === 'waiting' && plan.pausedUntil) return texts.pausedUntil(shortDate(plan.pausedUntil));
  if (section === 'past' || section === 'waiting') return words[plan.status] ?? plan.status;
  return (section === 'ending' ? texts.ends : texts.renews)(shortDate(plan.currentPeriodEnd));
}

export const priceTextOf = ({ pricePaise, interval }: Subscription['product'], { per }: Strings['subs']) =>
  (per[interval] ?? per.month)(rupees(pricePaise));

const TONES = {
  ended: 'plain',
  store: 'mint',
  pending: 'gold',
  imported: 'plain',
  failed: 'danger',
  grace: 'gold',
  paused: 'plain',
  ending: 'gold',
  trial: 'soft',
  switch: 'mint',
  plain: 'mint',
} satisfies Record<SubscriptionState, TagTone>;

/** What Google Play bills, or was paid outside the app, ends like any other plan once it can't go on. */
export function stateOfPlan(plan: Subscription): SubscriptionState {
  const state = planStateOf(plan);
  return (state === 'store' || state === 'imported') && plan.cancelAtPeriodEnd ? 'ending' : state;
}

export function tagOfPlan(plan: Subscription, texts: Strings['subs']) {
  const state = stateOfPlan(plan);
  return {
    label: state === 'ending' ? texts.endingTag : (texts.status[plan.status] ?? plan.status),
    tone: TONES[state],
  };
}
