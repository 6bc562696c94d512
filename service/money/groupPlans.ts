/*
 * Sells recurring plans, for a priced group or for the paid door of a community, and shows buyers
 * the ones they have. orderPlan finds what is for sale, has makeOrder write the order and keeps
 * the plan in the world's list of subscriptions. The order's item carries the plan's id as its
 * ref, and by that id the hooks in sold.plan find the plan again when the order is held, paid,
 * undone or refunded. A payer's proof goes through acceptProof, which sets off the payment's own
 * callback. What the app reads is worked out anew from the stored plan at each request by
 * subscriptionView.
 */
import type { Subscription } from '@/contract/subscriptions';
import type { RecurringPrice } from '@/contract/whatsOn';
import type { AnswerOf } from '../frame/AnswerOf';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { whyRefused } from '../frame/words';
import { entryProductOf } from '../communities/entryProduct';
import { isMonthlyClass } from '../batches/storedBatches';
import { countBuyer } from '../communities/invites';
import { admit } from '../communities/join';
import { waitsOutside } from '../creators/outsidePlans';
import { mustHaveRoom, mustHaveWaited } from '../groups/joinRequests';
import { hasPaidFor, restsWith } from '../groups/wayBack';
import { hasCome } from '../frame/indiaDays';
import { communityBy, groupMember, isBanned, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { standBehind } from '../market/bundleTime';
import { allGrantsOf, grantsOf, groupsLost, longestGrant } from './bought';
import { stopRenewing } from './endPlans';
import { acceptProof, DEMO_KEY_ID } from './gateway';
import { makeOrder, paymentFor } from './makeOrder';
import { endWithTime, groupOfPlan, isDoor, lastDayInside, openAccess } from './planAccess';
import { mustBeInFirst, mustGoOn, placesHeld, restsNow } from './planGoesOn';
import { addTime, cutTime, isLastPeriod, lastDayOf, runsOnUntil } from './planTime';
import { saveOfferTo } from './saveOffers';
import { type ForSale, forSaleBy, type Sale, sold } from './sold';
import { takesNoMoney } from './stillPayable';
import {
  isLive,
  MONTHS,
  monthsLater,
  opensNow,
  otherPlans,
  type StoredSubscription,
  subscriptionsOf,
} from './storedSubscriptions';

/** What a month in a community costs whose door is paid. */
const ENTRY_PAISE = 14900;

/** What it costs to join a community; null when its door is free. */
export const doorPriceOf = ({ entry }: StoredCommunity): RecurringPrice | null =>
  entry === 'payment' ? { pricePaise: ENTRY_PAISE, interval: 'month' } : null;

/**
 * It carries no groupId, so check below ends early for it: the rules about a group's room and
 * waiting do not apply to a door. Whoever is a member already counts as owning it.
 */
const entryPlan = (community: StoredCommunity, me: Person): ForSale => ({
  kind: 'subscription',
  name: community.name,
  description: community.description,
  imageKey: community.coverKey,
  pricePaise: ENTRY_PAISE,
  interval: 'month',
  community,
  owned: membershipOf(community, me.id) !== undefined,
});

/**
 * They have it with purchases alone, of which less than a month is left, such as a free week: they can pay for what comes
 * after it.
 */
export function endsSoon(world: World, community: StoredCommunity, group: StoredGroup, who: string) {
  // Every purchase that gives this person this group, since the one that lasts longest decides.
  const theirs = allGrantsOf(community).filter(
    ({ personId, groupId }) => personId === who && groupId === group.id,
  );
  // Without any grant, or with one that has no end, until is missing and isSoon stays false. A
  // free week that ends in 7 days is soon; a grant with three months left is not.
  const { until, renews } = longestGrant(theirs, group.id) ?? {};
  const isSoon = !!until && until <= monthsLater(new Date().toISOString(), 1);
  // The creator's website may go on with its plans, and the next fee of a class brings more days.
  const goesOn =
    renews !== undefined ||
    grantsOf(community, who).some(
      ({ groupId, productId }) => groupId === group.id && isMonthlyClass(community, productId),
    );
  // All three must hold: the time is short, nothing will prolong it, and groupsLost names at least
  // one group for these grants.
  return isSoon && !goesOn && groupsLost(world, community, theirs).length > 0;
}

/**
 * Undefined for a group without a price or one that is archived, which find takes as not for sale.
 * A member of the group does not count as owner while endsSoon holds, and that is what lets them
 * buy a plan before their purchased time is over.
 */
const groupPlan = (
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  me: Person,
): ForSale | undefined =>
  group.price && !group.archivedAt
    ? {
        kind: 'subscription',
        name: group.name,
        description: group.description,
        inside: group.settings.inside ?? [],
        imageKey: community.coverKey,
        pricePaise: group.price.pricePaise,
        interval: group.price.interval ?? 'month',
        community,
        groupId: group.id,
        // Members read it beside the group, where that is on show.
        openUntil: membershipOf(community, me.id) && group.access.listedOnProfile ? null : group.endsAt,
        owned:
          !!membershipOf(community, me.id) &&
          !!groupMember(group, me.id) &&
          !endsSoon(world, community, group, me.id),
      }
    : undefined;

const myPlan = (world: World, me: Person, productId: string) =>
  subscriptionsOf(world).find(
    (plan) => plan.buyerId === me.id && plan.productId === productId && isLive(plan),
  );

/**
 * orderPlan writes the plan's id into the item's ref. It can find nothing, as when the order of a
 * new plan is held before the plan is kept, so each hook must cope with undefined.
 */
const planOfSale = ({ world, item }: Sale) => subscriptionsOf(world).find(({ id }) => id === item.ref);

sold.plan = {
  find(world, productId, me) {
    for (const community of world.communities) {
      // A group with this productId decides alone: if it has no price, the door of the same
      // community is not tried, and the search goes on with the next community.
      const group = community.groups.find((each) => each.productId === productId);
      const isEntry = community.entry === 'payment' && entryProductOf(community) === productId;
      const thing = group ? groupPlan(world, community, group, me) : isEntry && entryPlan(community, me);
      if (!thing) continue;
      const mine = myPlan(world, me, productId);
      // A date of renewal is given only for an active plan that will really be charged again here:
      // not for an imported one, nor for one in its last period or with a fixed last day.
      return {
        ...thing,
        renewsAt:
          mine?.status === 'active' &&
          !mine.imported &&
          !isLastPeriod(world, mine) &&
          !runsOnUntil(world, mine)
            ? mine.currentPeriodEnd
            : null,
      };
    }
    return undefined;
  },

  check(sale) {
    const { world, order, item, buyer, community } = sale;
    // Looked up again for this buyer, so that the price, the archive and the membership count as
    // they are now and not as they were when the item was made.
    const plan = sold.plan?.find?.(world, item.productId, buyer);
    if (!plan || !community) return refuse(404, 'product.not_found', 'This is not for sale');
    if (plan.owned) refuse(409, 'subscription.already_active', 'You are in already');
    // One that rests is resumed, an unpaid one paid again, and the paid time of one that ends lets them back in.
    if (otherPlans(world, { id: item.ref, buyerId: buyer.id, productId: item.productId }).length > 0)
      refuse(409, 'subscription.already_active', 'You have a plan for this. Go on with that one');
    const group = community.groups.find(({ id }) => id === plan.groupId);
    // A plan for the door has no group, so nothing more is asked of it.
    if (!group) return;
    mustBeInFirst(community, buyer.id);
    mustHaveWaited(group, buyer.id);
    // They keep their place.
    if (endsSoon(world, community, group, buyer.id)) return;
    // Whoever has left comes back with the months of a bundle, and who has paid on the creator's website only joins.
    if (hasPaidFor(world, community, group, buyer.id) || waitsOutside(community, group.id, buyer))
      refuse(409, 'subscription.already_active', 'You have this already');
    const late = restsWith(community, group, buyer.id);
    if (late)
      refuse(409, 'batch.paused', {
        en: `This comes with ${late.name}. Pay the open fee there to come back`,
        hi: `यह ${late.name} के साथ मिलता है। वापस आने के लिए वहाँ बाकी फ़ीस भरें`,
      });
    // Comes last, after the return for those whose purchases end soon: they are in the group
    // already, and a full group must not turn them away.
    mustHaveRoom(group, placesHeld(world, { productId: item.productId, buyerId: buyer.id }, order));
  },

  stays(sale) {
    const plan = planOfSale(sale);
    const lastDay = plan && isLive(plan) && lastDayOf(plan, sale.order.id);
    return lastDay && !hasCome(lastDay)
      ? { en: 'The time that it paid for is over.', hi: 'इससे चुकाया गया समय ख़त्म हो गया है।' }
      : null;
  },

  // Matters for a plan that is taken up again after a failed first payment, which may stand as
  // cancelled. A new plan is not in the list yet at this point; orderPlan keeps it as pending
  // itself.
  hold(sale) {
    const plan = planOfSale(sale);
    if (plan) plan.status = 'pending';
  },

  paid(sale) {
    const { order, buyer, community } = sale;
    const plan = planOfSale(sale);
    // For a banned buyer nothing is opened and no time is added, even though the order is paid.
    if (!plan || !community || !order.paidAt || isBanned(community, buyer.id)) return;
    Object.assign(plan, { status: 'active', toldUnpaid: undefined });
    const group = groupOfPlan(community, plan);
    if (group && plan.isClosed) standBehind(sale.world, community, group, plan);
    addTime(plan, order.id, MONTHS[plan.product.interval]);
    // goOnWithPlans passes over plans with this route when somebody is let back in.
    if (order.paymentMethod === 'play') plan.route = 'store';
    // The newest invoice goes first. undone and refunded rely on that order to tell whether an
    // order is the latest one.
    if (order.invoiceNumber)
      plan.invoices.unshift({
        id: order.id,
        number: order.invoiceNumber,
        amountPaise: order.totalPaise,
        issuedAt: order.paidAt,
        interval: plan.product.interval,
      });
    // Must run before access is opened, because it counts only buyers who are not in the group
    // yet.
    if (group && !groupMember(group, buyer.id)) countBuyer(sale.world, group.id, buyer);
    if (!membershipOf(community, buyer.id)) admit(sale.world, community, buyer, 'active');
    openAccess(sale.world, plan);
  },

  // Null for monthly plans and for plans that are no longer live; only longer intervals name the
  // last day that this order paid for.
  paidUntil(sale) {
    const plan = planOfSale(sale);
    return plan && isLive(plan) && plan.product.interval !== 'month' ? lastDayOf(plan, sale.order.id) : null;
  },

  undone(sale) {
    const plan = planOfSale(sale);
    if (!plan) return;
    // An order that was never paid has brought no time, so there is nothing to cut.
    if (!sale.order.paidAt) {
      plan.status = 'cancelled';
      return;
    }
    // Index 0 is the newest invoice, and -1 means that the order has none; both stop the renewal.
    // With invoices for May and April, undoing April gives 1: its time is cut, but the plan still
    // renews. endWithTime has to follow cutTime, as it judges by the time that is left.
    const isLast = plan.invoices.findIndex(({ id }) => id === sale.order.id) <= 0;
    if (isLast) stopRenewing(plan);
    cutTime(plan, sale.order.id);
    endWithTime(sale.world, plan);
  },

  refunded(sale) {
    const { id, refundedPaise, totalPaise } = sale.order;
    const plan = planOfSale(sale);
    const invoice = plan?.invoices.find((each) => each.id === id);
    // refundedPaise is the sum of all refunds so far, so it replaces the old value and is not
    // added to it. Only more than half of the newest payment stops the renewal: of 14900 paise,
    // 7450 back leaves the plan renewing and 7451 stops it.
    if (invoice) invoice.refundedPaise = refundedPaise;
    // Whoever gives up a year after a month gets the rest of the price back: they have asked to be out.
    if (plan?.invoices[0]?.id === id && refundedPaise * 2 > totalPaise) stopRenewing(plan);
  },
};

/** The plan that waits for its first payment, and the order of that payment. */
export function orderPlan(world: World, me: Person, productId: string) {
  const { sold: kind, community, groupId, name, pricePaise, interval } = forSaleBy(world, productId, me);
  if (kind !== 'plan' || !community || !interval)
    return refuse(404, 'product.not_found', 'This is not for sale');

  const plans = subscriptionsOf(world);
  // A first payment that failed leaves a plan that never ran: the next try takes it up. One paid elsewhere has run.
  const unpaid = plans.find(
    (plan) =>
      plan.buyerId === me.id &&
      plan.productId === productId &&
      !plan.invoices.length &&
      !plan.imported &&
      (plan.status === 'pending' || !isLive(plan)),
  );
  // The id is settled before the order is made, since the item has to point to the plan. The plan
  // itself is kept only afterwards, so an order that is refused leaves no new plan behind.
  const subscriptionId = unpaid?.id ?? nextId();
  const { order } = makeOrder(world, me, {
    communityId: community.id,
    items: [
      {
        sold: 'plan',
        kind: 'subscription',
        productId,
        name,
        unitPricePaise: pricePaise,
        ref: subscriptionId,
      },
    ],
  });
  const product = { name, pricePaise, interval };
  // The period ends at the moment of the order, so an unpaid plan has no time of its own. A plan
  // taken up again also loses its old mark of ending, and gets today's name and price.
  const begins = { currentPeriodEnd: order.createdAt, cancelAtPeriodEnd: false };
  if (unpaid) return { plan: Object.assign(unpaid, { product, ...begins }), order };
  const plan = keep(plans, {
    id: subscriptionId,
    buyerId: me.id,
    communityId: community.id,
    productId,
    status: 'pending',
    product,
    group: groupId ? { id: groupId, name } : null,
    ...begins,
    paymentMethodChangePending: false,
    imported: false,
    // Who is in its group already has yet to get what else comes with it.
    isClosed: true,
    invoices: [],
  });
  return { plan, order };
}

/** Only what was ended, not paid, or rests without paid time is begun with money. */
const waitsForMoney = ({ status, currentPeriodEnd }: StoredSubscription) =>
  ['past_due', 'grace', 'expired', 'cancelled'].includes(status) ||
  (status === 'paused' && hasCome(currentPeriodEnd));

export function subscriptionView(
  world: World,
  stored: StoredSubscription,
): AnswerOf<StoredSubscription, Subscription> {
  // These fields are for the service alone and are taken out here, so that the rest can be spread
  // into the answer.
  const {
    buyerId: _buyerId,
    isClosed: _isClosed,
    payDay: _payDay,
    toldUnpaid: _told,
    paidAs: _paidAs,
    listed: _listed,
    ...plan
  } = stored;
  const lastDay = runsOnUntil(world, stored);
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, stored);
  const ends = lastDay !== null || isLastPeriod(world, stored);
  // A plan that is about to end is shown as ending, never as resting.
  const rests = !ends && restsNow(world, stored);
  const periodEnd = lastDay ?? plan.currentPeriodEnd;
  // The earlier day wins: if the paid period runs to 30 June but their last day inside is 15 June,
  // the app shows 15 June.
  const inside = group && lastDayInside(world, community, stored.buyerId);
  // The order of the spreads counts: the later entries replace the stored status, names and dates.
  // The refusal is worked out only for plans that could be resumed or paid again, by trying
  // mustGoOn and keeping its words in the buyer's language.
  return {
    ...plan,
    ...(rests && { status: 'paused', pausedUntil: null, accessUntil: null }),
    // Its creator may have renamed it since it was bought.
    ...(group && {
      group: { id: group.id, name: group.name },
      product: { ...plan.product, name: group.name },
    }),
    currentPeriodEnd: inside && inside < periodEnd ? inside : periodEnd,
    cancelAtPeriodEnd: ends,
    ...(isLive(stored) && isDoor(community, stored) && { isDoor: true }),
    ...(opensNow(stored) && takesNoMoney(world, community) && { standsStill: true }),
    refusal:
      rests || waitsForMoney(stored)
        ? whyRefused(personBy(world, stored.buyerId).locale, () => mustGoOn(world, stored))
        : null,
    // Null once it was taken, or the plan ends.
    saveOffer: plan.saveOffer === undefined ? saveOfferTo(world, stored) : plan.saveOffer,
  };
}

on('GET /v1/me/subscriptions', ({ world, me }) => ({
  subscriptions: subscriptionsOf(world)
    .filter(({ buyerId }) => buyerId === me.id)
    .map((plan) => subscriptionView(world, plan)),
}));

on('POST /v1/subscriptions', ({ world, me, body }) => {
  const { plan, order } = orderPlan(world, me, checkText(body, 'productId'));
  const { externalTransactionToken, buyerState } = body;
  if (externalTransactionToken && buyerState) order.ucb = { externalTransactionToken, buyerState };
  // The payment is opened under the plan's id, so a later try for the same plan replaces the
  // earlier payment there.
  return {
    subscriptionId: plan.id,
    keyId: DEMO_KEY_ID,
    amountPaise: order.totalPaise,
    razorpaySubscriptionId: paymentFor(world, order, plan.id),
    ...(plan.group && { group: { name: plan.group.name } }),
  };
});

// The payment is found by the gateway's id in the body; the id in the path is not read. A proof
// sent again changes nothing once the payment is no longer open.
on('POST /v1/subscriptions/{subscriptionId}/verify', ({ world, me, body }) =>
  acceptProof(world, me.id, checkText(body, 'razorpaySubscriptionId'), body),
);

on('POST /v1/me/plan/auto-renew/verify', ({ world, me, body }) =>
  acceptProof(world, me.id, checkText(body, 'razorpaySubscriptionId'), body),
);
