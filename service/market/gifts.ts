import { hasTimeFor } from '@/contract/agreed/giftMonths';
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { NewGiftOrder } from '@/contract/gifts';
import type { PlanInterval } from '@/contract/subscriptions';
import { checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { planForMonths } from './bundleTime';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { keep, keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { admit } from '../communities/join';
import { isKeptOut, mustHaveRoom } from '../groups/joinRequests';
import { outlastsPlan, planThatOpens } from '../groups/wayBack';
import { asWritten, withNote } from '../frame/words';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { makeOrder } from '../money/makeOrder';
import { orderView } from '../money/StoredOrder';
import { endWithTime, openAccess } from '../money/planAccess';
import { isBoughtForGood } from '../money/planGoesOn';
import { cutTime, giveTime, lastDayOf } from '../money/planTime';
import { refundOrder } from '../money/refundOrder';
import { sold } from '../money/sold';
import { ordersOf } from '../money/storedOrders';
import { isLive, monthsLater, MONTHS, opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { dateWords, lastDayWords } from '../frame/timeWords';
import { hidingFrom } from '../people/hiddenMembers';
import { notify } from '../people/notifications';
import { isLeaving } from '../signIn/enter';
import { communityBy, groupMember, isBanned, isStaff, membershipOf, mySide, personBy } from '../world/access';
import { nameTo } from '../world/names';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import { isSuspended } from '../world/suspension';
import type { World } from '../world/World';
import { myOrder } from './returns';

/** A number may belong to nobody yet: its gift waits for the account. */
type Recipient = { personId: string; calledBy: string } | { phone: string };

interface StoredGift {
  id: string;
  communityId: string;
  groupId: string;
  giverId: string;
  plan: { productId: string; name: string; pricePaise: number; interval: PlanInterval };
  months: number;
  to: Recipient;
  message: string | null;
  deliverAt: string | null;
  state: 'unpaid' | 'waiting' | 'given';
  /** Its friend has heard that it waits for them to join. */
  toldToJoin?: boolean;
  /** The plan that it began or made longer. */
  planId?: string;
}

const giftsOf = keptFor((_world: World): StoredGift[] => []);

const given = (who: string, months: number) => ({
  en: `${who} gave you ${months === 1 ? '1 month' : `${months} months`}`,
  hi: `${who} ने आपको ${months === 1 ? '1 महीना तोहफ़े में दिया' : `${months} महीने तोहफ़े में दिए`}`,
});

function recipientOf(
  world: World,
  community: StoredCommunity,
  me: Person,
  gift: NewGiftOrder['gift'],
): Recipient {
  if (gift instanceof Object && 'toPhone' in gift) {
    const typed = checkText(gift, 'toPhone', { max: 30 });
    const digits = typed.replace(/\D/g, '');
    const isWhole = typed.startsWith('+');
    const phone = isWhole ? `+${digits}` : `+91${digits.replace(/^(0|91)(?=\d{10}$)/, '')}`;
    // Abroad a number without its country is one of theirs, and some of those could be Indian, too.
    const isClear = isWhole || !me.phone || me.phone.startsWith('+91');
    return isClear && /^\+(91[6-9]\d{9}|(?!91)\d{8,15})$/.test(phone)
      ? { phone }
      : refuse(
          422,
          'gift.phone',
          'Write the whole number with its country, like +91 98100 00006 or +1 416 555 0177',
        );
  }
  const typed = checkText(gift, 'toAlias', { max: 60 }).toLowerCase();
  const [member, namesake] = community.members.filter(({ status, alias, personId }) => {
    const names = [alias, nameTo(world, community, personId, me)];
    return status === 'active' && names.some((name) => name.toLowerCase() === typed);
  });
  if (!member) refuse(404, 'gift.no_member', 'No member goes by this name. Try their phone number');
  if (namesake) refuse(409, 'gift.same_name', 'Several members go by this name. Use the phone number');
  // Tried by the name and by the alias it is two gifts: one would tell that both are the same person.
  return { personId: member.personId, calledBy: typed };
}

const personOf = (world: World, to: Recipient) =>
  world.people.find(({ id, phone }) => ('phone' in to ? phone === to.phone : id === to.personId));

/** What waits for somebody's number goes with them to another one, and to nobody who has the old one next. */
export function moveGifts(world: World, { phone: old }: Person, phone: string) {
  for (const gift of giftsOf(world)) if ('phone' in gift.to && gift.to.phone === old) gift.to = { phone };
}

const planGone = () => refuse(409, 'gift.plan_unavailable', 'This plan cannot be given');

/** A gift brings words along: whoever has hidden its giver hears nothing of them this way either. */
const isClosedTo = (community: StoredCommunity, giverId: string, friendId: string) =>
  isBanned(community, friendId) || hidingFrom(community, giverId).includes(friendId);

type Asked = Pick<StoredGift, 'giverId' | 'to' | 'months' | 'deliverAt'>;

/** Only the shortest time may outlast its group: the others would be paid for nothing. */
function endsTooSoon({ price, endsAt }: StoredGroup, months: number, from: number) {
  if (!endsAt || !price?.interval || months <= MONTHS[price.interval]) return false;
  return !hasTimeFor(months, indiaDate(from), indiaDate(Date.parse(endsAt)));
}

/** Nobody pays for a gift that cannot arrive. */
function mustReach(world: World, community: StoredCommunity, group: StoredGroup, asked: Asked) {
  const { giverId, to, months, deliverAt } = asked;
  if (endsTooSoon(group, months, Math.max(Date.now(), Date.parse(deliverAt ?? '') || 0))) planGone();
  const person = personOf(world, to);
  if (person && (isClosedTo(community, giverId, person.id) || isKeptOut(group, person.id))) planGone();
  // Whoever has the group for good would get nothing, unless a plan of theirs goes on and gets longer.
  const hasItAnyway = person && (isStaff(community, person.id) || outlastsPlan(community, group, person.id));
  const plan = person && planThatOpens(world, community, group, person.id);
  if (hasItAnyway && (!plan || isBoughtForGood(world, plan))) planGone();
  if (!person || !groupMember(group, person.id)) mustHaveRoom(group);
}

/** A plan for somebody else. It does not renew. */
export function orderGift(world: World, me: Person, communityId: string, { items, gift }: NewGiftOrder) {
  const community = mySide(world, me, communityId);
  const item = items?.[0];
  const productId = checkText(item, 'productId');
  const months = checkWhole(item, 'months', { min: 1, max: 12 });
  const group = community.groups.find((each) => each.productId === productId && !each.archivedAt);
  const interval = group?.price?.interval;
  if (!group?.price || !interval || months % MONTHS[interval] !== 0) return planGone();
  const to = recipientOf(world, community, me, gift);
  if (personOf(world, to)?.id === me.id) refuse(409, 'gift.to_self', 'A gift is for somebody else');
  mustReach(world, community, group, { giverId: me.id, to, months, deliverAt: gift.deliverAt ?? null });
  if (gift.deliverAt !== undefined && !(Date.parse(gift.deliverAt) > Date.now()))
    refuse(422, 'gift.day', 'Choose a day from tomorrow on');

  const { pricePaise } = group.price;
  const terms = {
    plan: { productId, name: group.name, pricePaise, interval },
    months,
    message: gift.message ? checkText(gift, 'message', { max: 300 }) : null,
    deliverAt: gift.deliverAt ?? null,
  };
  // A second try for the same person takes up the first, and with it its unpaid order.
  const tried = giftsOf(world).find(
    (each) =>
      each.state === 'unpaid' &&
      each.giverId === me.id &&
      each.groupId === group.id &&
      JSON.stringify(each.to) === JSON.stringify(to),
  );
  const id = tried?.id ?? nextId();
  const made = makeOrder(world, me, {
    communityId,
    items: [
      {
        sold: 'gift',
        kind: 'subscription',
        productId,
        name: group.name,
        unitPricePaise: pricePaise,
        quantity: months / MONTHS[interval],
        giftFor: ('toPhone' in gift ? gift.toPhone : gift.toAlias).trim(),
        giftWaits: true,
        ref: id,
      },
    ],
  });
  if (tried) Object.assign(tried, terms);
  else
    keep(giftsOf(world), {
      id,
      communityId,
      groupId: group.id,
      giverId: me.id,
      to,
      ...terms,
      state: made.checkout ? 'unpaid' : 'waiting',
    });
  return made;
}

// One wrong digit, and a stranger has it, or nobody for a month.
on('PUT /v1/communities/{communityId}/market/orders/{orderId}/gift', ({ world, me, path, body }) => {
  const order = myOrder(world, me, path);
  const community = communityBy(world, path.communityId);
  const item = order.items.find(({ sold: kind }) => kind === 'gift');
  const gift = giftsOf(world).find(({ id }) => id === item?.ref);
  if (!item || !gift || gift.state === 'given') return refuse(409, 'gift.given', 'This gift has arrived');
  const to = recipientOf(world, community, me, body);
  if (personOf(world, to)?.id === me.id) refuse(409, 'gift.to_self', 'A gift is for somebody else');
  const group = community.groups.find(({ id }) => id === gift.groupId);
  mustReach(world, community, group ?? planGone(), { ...gift, to });
  Object.assign(gift, { to, toldToJoin: false });
  item.giftFor = ('toPhone' in body ? body.toPhone : body.toAlias).trim();
  handOverDue(world);
  return orderView(order);
});

/** A mistyped number never makes an account: its gift does not wait for ever. */
const WAIT_DAYS = 30;

const paidOrderOf = (world: World, gift: StoredGift) =>
  ordersOf(world).find(({ paidAt, items }) => paidAt && items.some(({ ref }) => ref === gift.id));

/** The money returns when the gift has nowhere to go any more. */
function giveBack(world: World, gift: StoredGift) {
  const order = paidOrderOf(world, gift);
  if (!order || order.status === 'refunded') {
    giftsOf(world).splice(giftsOf(world).indexOf(gift), 1);
    return;
  }
  refundOrder(world, order.id, {
    reason: 'The gift could not be given',
    by: personBy(world, communityBy(world, gift.communityId).creatorId),
    byItself: true,
  });
}

function handOver(world: World, gift: StoredGift) {
  const { communityId, plan, months, message } = gift;
  const community = communityBy(world, communityId);
  const group = community.groups.find(({ id }) => id === gift.groupId);
  const person = personOf(world, gift.to);
  const since = gift.deliverAt ?? paidOrderOf(world, gift)?.paidAt ?? new Date().toISOString();
  // What has become free meanwhile is no gift any more.
  if (!group?.price || group.archivedAt) return giveBack(world, gift);
  // Whoever comes late for it still gets it.
  if (endsTooSoon(group, months, Date.parse(since))) return giveBack(world, gift);
  if (person && isClosedTo(community, gift.giverId, person.id)) return giveBack(world, gift);
  // A gift is no way around the price of a community, or its team.
  const hasToJoin = person && community.entry !== 'open' && !membershipOf(community, person.id);
  // In a suspended community its time would run out unused.
  const isPaused = isSuspended(world, communityId);
  if (hasToJoin && !gift.toldToJoin && !isPaused) {
    gift.toldToJoin = true;
    const { en, hi } = given(personBy(world, gift.giverId).displayName, months);
    const day = lastDayWords(later(since, (WAIT_DAYS - 1) * DAY_MS));
    notify(world, person.id, {
      type: 'subscription.gift_waits',
      title: asWritten(community.name, group.name),
      body: {
        en: `${en}. Join the community by ${day.en}, and it is yours.`,
        hi: `${hi}। ${day.hi} तक कम्युनिटी से जुड़ें, तो यह आपका होगा।`,
      },
      link: `/community/${communityId}`,
      communityId,
    });
  }
  // It waits for the account, which may be about to go, for its way in, or until the group may be entered again.
  if (!person || isPaused || isLeaving(person) || hasToJoin || isKeptOut(group, person.id)) {
    if (hasCome(later(since, WAIT_DAYS * DAY_MS))) giveBack(world, gift);
    return;
  }

  const { productId, ...product } = plan;
  const running = planForMonths(world, community, { ...group, productId }, person.id, product);
  giveTime(running, gift.id, months);
  Object.assign(gift, { state: 'given', planId: running.id });
  for (const item of paidOrderOf(world, gift)?.items ?? []) item.giftWaits = false;
  if (!membershipOf(community, person.id)) admit(world, community, person, 'active');
  openAccess(world, running);
  notify(world, person.id, {
    type: 'subscription.gifted',
    title: asWritten(group.name),
    body: withNote(given(personBy(world, gift.giverId).displayName, months), message),
    link: `/community/${communityId}/groups/${group.id}`,
    communityId,
  });
}

export function handOverDue(world: World) {
  const due = giftsOf(world).filter(
    ({ state, deliverAt }) => state === 'waiting' && (!deliverAt || hasCome(deliverAt)),
  );
  for (const gift of due) handOver(world, gift);
}
everySecond(handOverDue);

function paidUntil(end: string) {
  const { en, hi } = dateWords(end);
  return {
    en: `Your gift was paid back to its giver. Your plan is paid until ${en}.`,
    hi: `आपके तोहफ़े के पैसे देने वाले को लौटा दिए गए। आपके प्लान का पेमेंट ${hi} तक हो चुका है।`,
  };
}

const planWith = (world: World, { planId }: StoredGift) =>
  subscriptionsOf(world).find((plan) => plan.id === planId && isLive(plan));

function takeBack(world: World, gift: StoredGift) {
  const plan = planWith(world, gift);
  if (!plan || !cutTime(plan, gift.id)) return;
  endWithTime(world, plan);
  notify(world, plan.buyerId, {
    type: 'subscription.gift_returned',
    title: asWritten(gift.plan.name),
    body: opensNow(plan)
      ? paidUntil(plan.currentPeriodEnd)
      : 'Your gift was paid back to its giver, and your plan has stopped.',
    link: `/subscriptions/${plan.id}`,
    communityId: plan.communityId,
  });
}

/** A number that its owner may not have shared here is told by its last digits. */
function friendIn({ giftFor = '' }: { giftFor?: string }) {
  const digits = giftFor.replace(/\D/g, '');
  return digits.length >= 8 ? `…${digits.slice(-4)}` : giftFor;
}

sold.gift = {
  // Whoever gives one plan to several friends takes back the right gift.
  title: ({ item }) => asWritten(item.name, friendIn(item)),

  check({ world, community, item }) {
    const group = community?.groups.find((each) => each.productId === item.productId && !each.archivedAt);
    if (!community || !group?.price?.interval) return planGone();
    const gift = giftsOf(world).find(({ id }) => id === item.ref);
    if (gift) mustReach(world, community, group, gift);
  },

  paid({ world, item }) {
    const gift = giftsOf(world).find(({ id }) => id === item.ref);
    if (gift) gift.state = 'waiting';
    handOverDue(world);
  },

  stays({ world, item }) {
    const gift = giftsOf(world).find(({ id }) => id === item.ref);
    return gift?.state === 'waiting'
      ? { en: 'The gift did not reach them.', hi: 'तोहफ़ा उन तक नहीं पहुँचा।' }
      : null;
  },

  paidUntil({ world, item, order }) {
    const gift = giftsOf(world).find(({ id }) => id === item.ref);
    if (!gift?.planId) return gift ? monthsLater(gift.deliverAt ?? order.paidAt!, gift.months) : null;
    const plan = planWith(world, gift);
    return plan ? lastDayOf(plan, gift.id) : null;
  },

  undone({ world, item, order }) {
    const gift = giftsOf(world).find(({ id }) => id === item.ref);
    if (!gift || !order.paidAt) return;
    giftsOf(world).splice(giftsOf(world).indexOf(gift), 1);
    takeBack(world, gift);
  },
};
