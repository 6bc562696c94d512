import { asWritten, type Both } from '../frame/words';
import { wasTakenOut } from '../communities/takeOut';
import { allGrantsOf, type Grant, grantsOf, longestGrant } from '../creators/sales';
import { outlastsPlan } from '../groups/wayBack';
import { dateWords, dayWords } from '../people/beforeStart';
import { notify } from '../people/notifications';
import { groupMember, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { isForNothing } from './endPlans';
import { nextPaymentOf } from './nextPayment';
import { isLive, monthsLater, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

const GOES_ON: Both = { en: 'The group goes on.', hi: 'ग्रुप चलता रहेगा।' };

/** With what is taken next, and when, unless nothing is taken by itself. */
function goesOn(world: World, plan: StoredSubscription): Both {
  const next = nextPaymentOf(world, plan)?.says;
  return next ? { en: `${GOES_ON.en} ${next.en}`, hi: `${GOES_ON.hi} ${next.hi}` } : GOES_ON;
}

const JOIN_AGAIN: Both = {
  en: `${GOES_ON.en} Your plan ended with it, so join again if you want to be in.`,
  hi: `${GOES_ON.hi} आपका प्लान इसके साथ ख़त्म हो गया था, इसलिए इसमें रहना हो तो फिर से जुड़ें।`,
};

/** Plans that ended only because their group had ended on that day: their buyers had cancelled nothing. */
const endedWith = (world: World, community: StoredCommunity, group: StoredGroup, endedAt: string) =>
  subscriptionsOf(world).filter(
    ({ buyerId, group: own, status, cancelAtPeriodEnd, currentPeriodEnd }) =>
      own?.id === group.id &&
      status === 'cancelled' &&
      !cancelAtPeriodEnd &&
      currentPeriodEnd >= endedAt &&
      membershipOf(community, buyerId) &&
      !groupMember(group, buyerId),
  );

/** It was paid for here, for more than a month beyond the group's last day, or the day on which it became free. */
export const isPaidBeyond = ({ imported, currentPeriodEnd }: StoredSubscription, endsAt: string) =>
  !imported && currentPeriodEnd > monthsLater(endsAt, 1);

/** A plan opens what its group has left behind only while it runs. */
const closes = (ends: Both): Both => ({
  en: `${ends.en} It closes to you when your plan ends, so save what you want to keep.`,
  hi: `${ends.hi} आपका प्लान ख़त्म होते ही यह आपके लिए बंद हो जाएगा, इसलिए जो रखना है उसे सेव कर लें।`,
});

export function withTheRest(ends: Both, { currentPeriodEnd }: StoredSubscription): Both {
  const day = dateWords(currentPeriodEnd);
  return {
    en: `${ends.en} Your plan is paid until ${day.en}. Ask the creator about the rest.`,
    hi: `${ends.hi} आपके प्लान का पेमेंट ${day.hi} तक हो चुका है। बाकी समय के बारे में क्रिएटर से पूछें।`,
  };
}

/** For whoever has it with something that they bought. */
function withAccess(ends: Both, until: string): Both {
  const day = dateWords(until);
  return {
    en: `${ends.en} You have it until ${day.en}. Ask the creator about the rest.`,
    hi: `${ends.hi} यह आपके पास ${day.hi} तक है। बाकी समय के बारे में क्रिएटर से पूछें।`,
  };
}

/** Who is in a paid group with a purchase, and not with a plan. */
function buyersOf(community: StoredCommunity, group: StoredGroup, plans: StoredSubscription[]): Grant[] {
  const grants = group.price ? allGrantsOf(community).filter(({ groupId }) => groupId === group.id) : [];
  return [...Map.groupBy(grants, ({ personId }) => personId)].flatMap(([who, theirs]) => {
    const isOther = plans.some(({ buyerId }) => buyerId === who) || wasTakenOut(community, who);
    return isOther || !groupMember(group, who) ? [] : longestGrant(theirs, group.id)!;
  });
}

export const paidBeyond = (ends: Both, people: number): Both => ({
  en: `${ends.en} ${people === 1 ? '1 person has' : `${people} people have`} paid for much longer. You can pay back a part under Orders.`,
  hi: `${ends.hi} ${people} ${people === 1 ? 'सदस्य का' : 'सदस्यों का'} पेमेंट इससे बहुत आगे तक हो चुका है। आप ऑर्डर में जाकर कुछ पैसे लौटा सकते हैं।`,
});

/**
 * The day on which a paid group ends was set, moved or taken back: whoever has paid for it hears what holds now. No money
 * moves by itself, so members and creator both learn of what is paid for longer.
 */
export function tellOfGroupEnd(
  world: World,
  by: Person,
  community: StoredCommunity,
  group: StoredGroup,
  endedAt: string | null,
) {
  const { endsAt } = group;
  const day = endsAt && dayWords(endsAt);
  const ends = day && { en: `This group ends on ${day.en}.`, hi: `यह ग्रुप ${day.hi} को ख़त्म होगा।` };
  const alert = {
    type: 'subscription.group_end' as const,
    title: asWritten(community.name, group.name),
    communityId: community.id,
  };
  const plans = subscriptionsOf(world).filter(
    (plan) =>
      plan.group?.id === group.id &&
      plan.status !== 'pending' &&
      isLive(plan) &&
      !isForNothing(world, plan) &&
      !wasTakenOut(community, plan.buyerId),
  );
  const beyond = plans.filter((plan) => endsAt && isPaidBeyond(plan, endsAt));
  for (const plan of plans) {
    const hasOther =
      outlastsPlan(community, group, plan.buyerId) ||
      grantsOf(community, plan.buyerId).some(({ groupId }) => groupId === group.id);
    const says = ends && (hasOther ? ends : closes(ends));
    notify(world, plan.buyerId, {
      ...alert,
      body: !says ? goesOn(world, plan) : beyond.includes(plan) ? withTheRest(says, plan) : says,
      link: `/subscriptions/${plan.id}`,
    });
  }
  for (const { id, buyerId } of endedAt && !group.archivedAt
    ? endedWith(world, community, group, endedAt)
    : [])
    notify(world, buyerId, { ...alert, body: JOIN_AGAIN, link: `/subscriptions/${id}` });
  const buyers = buyersOf(community, group, plans);
  const longer = buyers.filter(({ until }) => endsAt && until && until > monthsLater(endsAt, 1));
  for (const buyer of buyers)
    notify(world, buyer.personId, {
      ...alert,
      body: !ends ? GOES_ON : longer.includes(buyer) ? withAccess(ends, buyer.until!) : ends,
      link: `/community/${community.id}/groups/${group.id}`,
    });
  if (ends && beyond.length + longer.length > 0)
    notify(world, community.creatorId, {
      ...alert,
      body: paidBeyond(ends, beyond.length + longer.length),
      link: `/community/${community.id}/orders`,
    });
  // What comes in here ends with the group, and she may not have decided it.
  else if (group.price && by.id !== community.creatorId)
    notify(world, community.creatorId, {
      ...alert,
      body: ends || GOES_ON,
      link: `/community/${community.id}/groups/${group.id}`,
    });
}
