import type { CreatorPlan, PlanPayment } from '@/contract/plans';
import { standsInTheWay } from '../account/standsInTheWay';
import { checkOneOf } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { demoId, nextId } from '../frame/ids';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { dayAndClock } from '../frame/timeWords';
import { DEMO_KEY_ID, openPayment } from '../money/gateway';
import { ledgerOf } from '../money/ledger';
import { type AskedOrder, checkoutOf, makeOrder, orderRecord } from '../money/makeOrder';
import { settleOrder } from '../money/settleOrder';
import { sold } from '../money/sold';
import { orderBy, ordersOf, withDemoOrders } from '../money/storedOrders';
import { monthsLater, payDayFrom } from '../money/storedSubscriptions';
import { gstinOf } from '../creators/gstinOf';
import { planOf } from '../creators/plans';
import { notify } from '../people/notifications';
import { isLeaving } from '../signIn/enter';
import { personBy } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

const NAME = 'zelmora Pro';

standsInTheWay.push((_world, me) => {
  const { autoRenews, pricePaise } = planOf(me);
  if (!autoRenews) return [];
  return [{ kind: 'plan', title: NAME, detail: null, paise: pricePaise, communityId: null, targetId: 'pro' }];
});

const monthOfPro = ({ pricePaise }: CreatorPlan, source: 'hand' | 'mandate'): AskedOrder => ({
  communityId: null,
  items: [
    {
      sold: 'pro',
      kind: 'custom_service',
      productId: 'pro',
      name: NAME,
      unitPricePaise: pricePaise,
      ref: source,
    },
  ],
});

const DEMO_PERIODS = [
  { orderId: demoId('order pro 2'), from: '10d', to: '+20d' },
  { orderId: demoId('order pro 1'), from: '40d', to: '10d' },
];

withDemoOrders((world) =>
  DEMO_PERIODS.map(({ orderId, from }, at) => ({
    ...orderRecord(personId('meera'), monthOfPro(planOf(personBy(world, personId('meera'))), 'hand')),
    id: orderId,
    status: 'paid',
    paymentMethod: 'upi',
    createdAt: moment(from),
    paidAt: moment(from),
    invoiceNumber: `ZM/${moment(from).slice(0, 4)}/${90 - at}`,
  })),
);

/** What each payment bought, newest first. */
const periodsOf = keptFor(
  ({ handle }: Person): Pick<PlanPayment, 'orderId' | 'periodStart' | 'periodEnd'>[] =>
    handle === 'meera'
      ? DEMO_PERIODS.map(({ orderId, from, to }) => ({
          orderId,
          periodStart: moment(from),
          periodEnd: moment(to),
        }))
      : [],
);

sold.pro = {
  /** The month begins where the time that the creator has already ends. */
  paid({ order, buyer }) {
    const plan = planOf(buyer);
    const now = new Date().toISOString();
    const { gstin } = gstinOf(buyer);
    // Creators get the tax on it back only on a bill to their own number.
    if (gstin) order.invoiceBuyer = { gstin, company: buyer.displayName };
    const periodStart = plan.planRenewsAt && plan.planRenewsAt > now ? plan.planRenewsAt : now;
    if (plan.status === 'trial') plan.trial.outcome = 'upgraded';
    if (plan.plan === 'free') plan.planStartedAt = now;
    const [before] = periodsOf(buyer);
    const payDay = payDayFrom(periodStart, before && payDayFrom(before.periodStart));
    plan.planRenewsAt = monthsLater(periodStart, 1, payDay);
    Object.assign(plan, {
      plan: 'pro',
      status: 'active',
      trialEnded: false,
      showWelcome: false,
      showSaving: false,
    });
    periodsOf(buyer).unshift({ orderId: order.id, periodStart, periodEnd: plan.planRenewsAt });
  },
};

const charge = (world: World, creator: Person) =>
  settleOrder(
    world,
    keep(ordersOf(world), orderRecord(creator.id, monthOfPro(planOf(creator), 'mandate'))).id,
  );

const REMIND_MS = 3 * DAY_MS;

/** The end of which a creator has heard: one that is put off by a payment is told anew. */
const toldOfEnd = new WeakMap<Person, string>();

/** The fee on sales doubles from then on, and nobody looks at their plan for that. */
function tellThatProEnds(world: World, creator: Person, endsAt: string) {
  if (toldOfEnd.get(creator) === endsAt || !hasCome(later(endsAt, -REMIND_MS))) return;
  toldOfEnd.set(creator, endsAt);
  const { freeBps, proBps } = planOf(creator).fees.find(({ kind }) => kind === 'subscription')!;
  const [then, now] = [freeBps, proBps].map((bps) => `${bps / 100}%`);
  const day = dayAndClock(endsAt);
  notify(world, creator.id, {
    type: 'account.pro_ends',
    title: { en: `Pro ends on ${day.en}`, hi: `Pro ${day.hi} तक है` },
    body: {
      en: `After that zelmora keeps ${then} of memberships, not ${now}`,
      hi: `उसके बाद zelmora मेंबरशिप का ${then} रखेगा, अभी ${now} है`,
    },
    communityId: null,
    link: '/growth/plan',
  });
}

everySecond((world) => {
  const now = new Date().toISOString();
  for (const { creatorId } of world.communities) {
    const creator = personBy(world, creatorId);
    const plan = planOf(creator);
    // Nobody can end automatic payments while their account is closed. Once they are back, Pro goes on, or ends.
    if (plan.plan !== 'pro' || !plan.planRenewsAt || isLeaving(creator)) continue;
    if (!plan.autoRenews) tellThatProEnds(world, creator, plan.planRenewsAt);
    if (plan.planRenewsAt > now) continue;
    if (plan.autoRenews) charge(world, creator);
    else {
      if (plan.status === 'trial')
        Object.assign(plan, { trialEnded: true, trial: { ...plan.trial, outcome: 'expired' } });
      Object.assign(plan, { plan: 'free', status: 'active' });
    }
  }
});

function myPlan(world: World, me: Person) {
  const plan = planOf(me);
  if (!world.communities.some(({ creatorId }) => creatorId === me.id))
    refuse(403, 'creator.only', 'Start a community first');
  return plan.plan === 'custom' ? refuse(409, 'plan.custom', 'Your plan is changed by our support') : plan;
}

/** What Pro takes off the fees of a month like the last one. */
function monthlySavingPaise(world: World, me: Person, { fees }: CreatorPlan) {
  const since = moment('30d');
  const mine = new Set(world.communities.filter(({ creatorId }) => creatorId === me.id).map(({ id }) => id));
  const savedBps = (bps: number | null) => {
    const fee = bps && fees.find(({ freeBps, proBps }) => freeBps === bps || proBps === bps);
    return fee ? fee.freeBps - fee.proBps : 0;
  };
  const paise = ledgerOf(world)
    .filter(({ communityId, occurredAt }) => mine.has(communityId!) && occurredAt >= since)
    .reduce((sum, { grossPaise, feeBps }) => sum + (grossPaise * savedBps(feeBps)) / 10_000, 0);
  return Math.max(0, Math.round(paise));
}

on('GET /v1/me/plan', ({ world, me }) => {
  const plan = planOf(me);
  const estimatedMonthlySavingPaise = monthlySavingPaise(world, me, plan);
  const showSaving = plan.plan === 'free' && plan.showSaving && estimatedMonthlySavingPaise > plan.pricePaise;
  return { ...plan, estimatedMonthlySavingPaise, showSaving };
});

on('GET /v1/me/plan/payments', ({ world, me }) => ({
  payments: periodsOf(me).map((period) => {
    const { id, items, totalPaise, invoiceNumber } = orderBy(world, period.orderId);
    return { ...period, id, source: items[0]?.ref ?? 'hand', amountPaise: totalPaise, invoiceNumber };
  }),
}));

on('POST /v1/me/plan/upgrade', ({ world, me, body: { externalTransactionToken, buyerState } }) => {
  const { order } = makeOrder(world, me, monthOfPro(myPlan(world, me), 'hand'));
  if (externalTransactionToken && buyerState) order.ucb = { externalTransactionToken, buyerState };
  return checkoutOf(world, order);
});

on('POST /v1/me/plan/auto-renew', ({ world, me, body }) => {
  const plan = myPlan(world, me);
  if (body.on !== true) {
    Object.assign(plan, { autoRenews: false, mandateStatus: 'none' });
    return {};
  }
  if (plan.plan !== 'pro') refuse(409, 'plan.pro_required', 'Get Pro first');
  if (plan.mandateStatus === 'active') return {};
  plan.mandateStatus = 'pending';
  const razorpaySubscriptionId = openPayment(world, 'sub', nextId(), {
    payerId: me.id,
    name: NAME,
    amountPaise: plan.pricePaise,
    // Nobody who has left is charged for approving it later.
    isOpen: () => plan.mandateStatus === 'pending' && !isLeaving(me),
    paid() {
      Object.assign(plan, { autoRenews: true, mandateStatus: 'active' });
      // Or Pro has ended since it was asked for.
      if (plan.status === 'grace' || plan.plan === 'free') charge(world, me);
    },
    failed: () => void (plan.mandateStatus = 'none'),
  });
  return { checkout: { keyId: DEMO_KEY_ID, amountPaise: plan.pricePaise, razorpaySubscriptionId } };
});

/** Nothing for those who have had Pro. */
export function startTrial(world: World, me: Person) {
  const plan = myPlan(world, me);
  if (plan.planRenewsAt) return null;
  const endsAt = moment(`+${plan.proTrialDays}d`);
  return Object.assign(plan, {
    plan: 'pro',
    status: 'trial',
    planStartedAt: moment('0m'),
    planRenewsAt: endsAt,
    trialDays: plan.proTrialDays,
    trial: { outcome: 'running', endsAt },
    showWelcome: false,
    showSaving: false,
  } satisfies Partial<CreatorPlan>);
}

on(
  'POST /v1/me/plan/trial',
  ({ world, me }) =>
    startTrial(world, me) ??
    refuse(409, 'plan.trial_used', 'The trial is for those who have not had Pro yet'),
);

on('POST /v1/me/plan/dismiss', ({ me, body }) => {
  const notice = checkOneOf(body, 'notice', ['welcome', 'saving']);
  planOf(me)[notice === 'welcome' ? 'showWelcome' : 'showSaving'] = false;
  return {};
});
