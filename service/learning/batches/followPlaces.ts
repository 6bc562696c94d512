import { everySecond } from '../../frame/everySecond';
import { inRupees } from '../../frame/inRupees';
import { asWritten } from '../../frame/words';
import { refundOrders } from '../../money/refundOrder';
import type { StoredOrder } from '../../money/StoredOrder';
import { takesNoMoney } from '../../money/stillPayable';
import { ordersOf } from '../../money/storedOrders';
import { dayWords } from '../../people/beforeStart';
import { notify } from '../../people/notifications';
import { isStaff, membershipOf, personBy, whoMay } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { DAY_MS, hasCome, indiaDate, later } from '../indiaDays';
import { LAPSE_DAYS } from './batchView';
import {
  feeFor,
  hasEnded,
  isOff,
  isOneDay,
  isOverOn,
  monthAfter,
  monthIn,
  notBeforeFirst,
  paysBackOn,
  paysFor,
  thisMonth,
  wasCalledOff,
} from './months';
import { isSettled } from './paidBefore';
import {
  dropFees,
  endPayments,
  endPlace,
  feeDue,
  fillSeats,
  giveUp,
  letIn,
  shareOut,
  tellMember,
} from './places';
import {
  batchesOf,
  firstFee,
  hasSeat,
  isAsking,
  isLate,
  isOpenFee,
  lastMoment,
  owesFirst,
  placesOf,
  tryOutOf,
  type StoredBatch,
  type StoredFee,
  type StoredPlace,
} from './storedBatches';

/** Each falls due once. */
const toldOfFee = new WeakSet<StoredFee>();

function tellOfFee(
  world: World,
  community: StoredCommunity,
  batch: StoredBatch,
  place: StoredPlace,
  { fee, until }: { fee: StoredFee; until: string },
) {
  if (toldOfFee.has(fee)) return;
  toldOfFee.add(fee);
  const [day, sum] = [dayWords(until), inRupees(fee.amountPaise)];
  const isMonthly = batch.feeMode === 'monthly';
  tellMember(world, community, batch, place, {
    en: `${isMonthly ? `${monthIn(fee.period, 'en')} fee` : 'Fee'}, ${sum}: pay by ${day.en} to keep your place`,
    hi: `${isMonthly ? `${monthIn(fee.period, 'hi')} की फ़ीस` : 'फ़ीस'}, ${sum}: सीट बनाए रखने के लिए ${day.hi} तक भरें`,
  });
}

/** Once people can pay again, what fell due meanwhile has its usual time from then on. */
function askAgain(place: StoredPlace) {
  place.waits = false;
  if (place.status === 'paused') return;
  for (const fee of place.fees)
    if (isOpenFee(fee) && hasCome(fee.dueAt)) {
      fee.dueAt = new Date().toISOString();
      toldOfFee.delete(fee);
    }
}

/** Until something is paid, a place costs no more than for everybody else today. It never gets dearer. */
function lowerFees(world: World, batch: StoredBatch, { fees, paysOnce = false }: StoredPlace) {
  if (paysOnce !== (batch.feeMode === 'one_time')) return;
  const parts = shareOut(batch.feePaise, fees.length);
  for (const [at, fee] of fees.entries()) {
    const nowPaise = paysOnce ? parts[at]! : feeFor(batch, fee.period);
    if (!isOpenFee(fee) || fee.amountPaise <= nowPaise) continue;
    endPayments(world, fee);
    fee.amountPaise = nowPaise;
  }
}

/** A place that was never paid for lapses, unless it costs nothing any more. */
function followFirstFee(world: World, community: StoredCommunity, batch: StoredBatch, place: StoredPlace) {
  const fee = firstFee(place)!;
  if (feeFor(batch, fee.period) === 0) {
    dropFees(world, place);
    place.paysOnce = false;
    letIn(community, batch, place);
    tellMember(world, community, batch, place, 'You need not pay this fee');
    return;
  }
  lowerFees(world, batch, place);
  // A free first class that is moved or called off takes the payment after it along.
  const tryOut = tryOutOf(batch, place);
  if (tryOut && tryOut.endsAt > fee.dueAt) fee.dueAt = tryOut.endsAt;
  const until = lastMoment(fee, LAPSE_DAYS);
  if (hasCome(until)) {
    endPlace(world, community, batch, place);
    tellMember(world, community, batch, place, 'Your place has lapsed, as it was not paid');
    return;
  }
  // Who has just joined knows it, and hears of it on the last day; after a free class it is news.
  const isNews = hasCome(fee.dueAt) && (place.since ?? '') < later(fee.dueAt, -60_000);
  if (isNews || hasCome(later(fee.dueAt, (LAPSE_DAYS - 1) * DAY_MS)))
    tellOfFee(world, community, batch, place, { fee, until });
}

/** A wrong last day can be put right within a day: until then, whoever has asked stays on the list. */
function followRequest(world: World, community: StoredCommunity, batch: StoredBatch, place: StoredPlace) {
  place.closedAt = hasEnded(batch) ? (place.closedAt ?? new Date().toISOString()) : undefined;
  if (!place.closedAt || !(isOneDay(batch) || hasCome(later(place.closedAt, DAY_MS)))) return;
  endPlace(world, community, batch, place);
  tellMember(world, community, batch, place, 'You did not get a place this time');
}

/** The next month falls due, and a place pauses whose fee is late. */
function followLaterFees(world: World, community: StoredCommunity, batch: StoredBatch, place: StoredPlace) {
  // A price that was agreed on stays, but for what is free by now nobody pays a further part.
  if (place.paysOnce && batch.feePaise === 0 && place.fees.some(isOpenFee)) {
    dropFees(world, place);
    tellMember(world, community, batch, place, 'You need not pay this fee');
  }
  const last = place.fees.at(-1)!;
  // Whoever has paid for the class of one day owes nothing when it is held again.
  const isPaidFor = place.paysOnce || (isOneDay(batch) && isSettled(last));
  const costs = batch.feeMode === 'monthly' && batch.feePaise > 0 && !isPaidFor;
  // A month in which nobody could pay is not asked for afterwards.
  const next = notBeforeFirst(batch, [monthAfter(last.period), thisMonth()].toSorted().at(-1)!);
  // While the place is paused there are no classes to pay for. Nor are there where all were called off, or once they are over.
  const isDue = next <= thisMonth() && paysFor(batch, next) && !isOff(batch, next);
  if (costs && place.status === 'active' && isDue)
    place.fees.push(feeDue(new Date().toISOString(), batch.feePaise, next));
  // A class that ends sooner than planned leaves parts that fall due after it: there is no place to keep by paying them.
  const open = place.fees.filter(
    (fee) => isOpenFee(fee) && !isOverOn(batch, indiaDate(0, Date.parse(fee.dueAt))),
  );
  const status = open.some((fee) => isLate(batch, fee)) ? 'paused' : 'active';
  // Whoever gets more time for a fee is back in the classes, and hears until when.
  const isBack = status === 'active' && place.status === 'paused';
  for (const fee of open.filter(({ dueAt }) => hasCome(dueAt))) {
    if (isBack) toldOfFee.delete(fee);
    const until = lastMoment(fee, batch.graceDays);
    if (isBack || !hasCome(later(fee.dueAt, DAY_MS)))
      tellOfFee(world, community, batch, place, { fee, until });
  }
  if (status === place.status) return;
  place.status = status;
  // Once the classes are over, paying opens none.
  if (status === 'paused' && !hasEnded(batch))
    tellMember(world, community, batch, place, 'Classes are paused until the open fee is paid');
}

/** A fee reads as failed while its newest payment did. */
function followPayments(world: World) {
  const newest = new Map<string, StoredOrder['status']>();
  for (const { items, status } of ordersOf(world))
    for (const { sold, ref } of items) if (sold === 'fee' && ref) newest.set(ref, status);
  return (fee: StoredFee) => {
    const status = newest.get(fee.id);
    if (status && isOpenFee(fee)) fee.status = status === 'failed' ? 'failed' : 'due';
  };
}

/** A new fee holds from its month on; a batch that was free asks for its first one then. */
function changeFee(batch: StoredBatch) {
  const { upcomingFee, feePaise } = batch;
  if (!upcomingFee || notBeforeFirst(batch, upcomingFee.from) > thisMonth()) return;
  // Nobody begins to pay in a month whose classes were all called off.
  if (feePaise === 0 && isOff(batch, thisMonth())) return;
  Object.assign(batch, { feePaise: upcomingFee.feePaise, upcomingFee: null });
  if (feePaise > 0 || !paysFor(batch, thisMonth())) return;
  for (const place of batch.places.filter((each) => hasSeat(each) && !each.paysOnce)) {
    place.fees.push(feeDue(new Date().toISOString(), batch.feePaise));
    place.isOpen = true;
  }
}

/** Nobody pays for a day without a class, nor who has given up the place since. */
function payBack(world: World, { creatorId }: StoredCommunity, { places }: StoredBatch) {
  const paid = new Set(
    places.flatMap(({ fees }) => fees.flatMap(({ id, status }) => (status === 'paid' ? id : []))),
  );
  if (paid.size === 0) return;
  const orders = ordersOf(world).filter(
    ({ paidAt, status, items }) =>
      paidAt && status !== 'refunded' && items.some(({ ref }) => ref && paid.has(ref)),
  );
  const by = personBy(world, creatorId);
  refundOrders(world, orders, { reason: 'The class was called off', by, sellerKnows: true });
}

/** Whoever was put out still has the link with which the classes open: only a new one keeps them away. */
function tellOfLink(world: World, community: StoredCommunity, batch: StoredBatch, { personId }: StoredPlace) {
  if (!batch.classes.some(({ endsAt, meetingUrl }) => meetingUrl && !hasCome(endsAt))) return;
  const { displayName } = personBy(world, personId);
  for (const who of whoMay(community, 'courses.manage', batch.groupId))
    notify(world, who, {
      type: 'batch.link',
      title: asWritten(community.name, batch.name),
      body: {
        en: `${displayName} is out, but still has the link to the classes. Put in a new one`,
        hi: `${displayName} अब बाहर हैं, पर क्लास का लिंक उनके पास है। नया लिंक डालें`,
      },
      communityId: community.id,
      link: `/community/${community.id}/batches/${batch.id}/manage`,
    });
}

/** By themselves, or as their paid entry has ended: nobody has put them out. */
const hasLeft = ({ members }: StoredCommunity, who: string) =>
  members.some(({ personId, status }) => personId === who && status === 'left');

everySecond((world) => {
  const followPayment = followPayments(world);
  for (const community of world.communities) {
    const isClosed = takesNoMoney(world, community);
    for (const batch of batchesOf(community)) {
      changeFee(batch);
      const isUnpayable = isClosed || wasCalledOff(batch);
      const backOn = paysBackOn(batch);
      if (backOn && backOn <= indiaDate()) payBack(world, community, batch);
      for (const place of batch.places) {
        if (place.status === 'left') continue;
        // Whoever has left the community comes to no class and owes nothing more.
        if (!membershipOf(community, place.personId) && !isStaff(community, place.personId)) {
          const isPutOut = !hasLeft(community, place.personId);
          const knewLink = hasSeat(place) && !owesFirst(place);
          (isPutOut ? endPlace : giveUp)(world, community, batch, place);
          // Once, after the last of several children.
          if (isPutOut && knewLink && !placesOf(batch, place.personId).length)
            tellOfLink(world, community, batch, place);
        }
        place.fees.forEach(followPayment);
        if (isUnpayable) {
          place.waits = true;
          continue;
        }
        if (place.waits) askAgain(place);
        if (isAsking(place)) followRequest(world, community, batch, place);
        if (place.fees.length === 0 || !hasSeat(place)) continue;
        const follow = owesFirst(place) ? followFirstFee : followLaterFees;
        follow(world, community, batch, place);
      }
      // Whoever was deleting their account, and has come back, may be next in line.
      if (!isUnpayable) fillSeats(world, community, batch);
    }
  }
});
