import { asWritten, type Both } from '../frame/words';
import { wasTakenOut } from '../communities/members';
import { dateWords, dayWords } from '../people/beforeStart';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { isForNothing } from './endPlans';
import {
  discountOf,
  isLive,
  monthsLater,
  type StoredSubscription,
  subscriptionsOf,
} from './storedSubscriptions';

/** With what is taken next, and when, unless nothing is taken by itself. */
function goesOn(plan: StoredSubscription): Both {
  const rests = plan.status === 'paused';
  if (
    plan.imported ||
    plan.cancelAtPeriodEnd ||
    !(plan.status === 'active' || plan.status === 'trialing' || (rests && plan.pausedUntil))
  )
    return { en: 'The group goes on.', hi: 'ग्रुप चलता रहेगा।' };
  const product = plan.pendingChange ?? plan.product;
  const paise = product.pricePaise - discountOf({ ...plan, product });
  const sum = `₹${(paise / 100).toLocaleString('en-IN', { minimumFractionDigits: paise % 100 ? 2 : 0 })}`;
  const day = dayWords([plan.currentPeriodEnd, plan.pausedUntil ?? ''].toSorted().at(-1)!);
  return {
    en: `The group goes on. Your next payment is ${sum} on ${day.en}.`,
    hi: `ग्रुप चलता रहेगा। आपका अगला पेमेंट ${day.hi} को ${sum} का है।`,
  };
}

/** It was paid for here, for more than a month beyond the group's last day. */
const isPaidBeyond = ({ imported, currentPeriodEnd }: StoredSubscription, endsAt: string) =>
  !imported && currentPeriodEnd > monthsLater(endsAt, 1);

function withTheRest(ends: Both, { currentPeriodEnd }: StoredSubscription): Both {
  const day = dateWords(currentPeriodEnd);
  return {
    en: `${ends.en} Your plan is paid until ${day.en}. Ask the creator about the rest.`,
    hi: `${ends.hi} आपके प्लान का पेमेंट ${day.hi} तक हो चुका है। बाकी समय के बारे में क्रिएटर से पूछें।`,
  };
}

const paidBeyond = (ends: Both, people: number): Both => ({
  en: `${ends.en} ${people === 1 ? '1 person has' : `${people} people have`} paid for much longer. You can pay back a part under Orders.`,
  hi: `${ends.hi} ${people} ${people === 1 ? 'सदस्य का' : 'सदस्यों का'} पेमेंट इससे बहुत आगे तक हो चुका है। आप ऑर्डर में जाकर कुछ पैसे लौटा सकते हैं।`,
});

/**
 * The day on which a paid group ends was set, moved or taken back: whoever has a plan for it hears what holds now. No money
 * moves by itself, so members and creator both learn of what is paid for longer.
 */
export function tellOfGroupEnd(world: World, community: StoredCommunity, group: StoredGroup) {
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
  for (const plan of plans)
    notify(world, plan.buyerId, {
      ...alert,
      body: !ends ? goesOn(plan) : beyond.includes(plan) ? withTheRest(ends, plan) : ends,
      link: `/subscriptions/${plan.id}`,
    });
  if (ends && beyond.length > 0)
    notify(world, community.creatorId, {
      ...alert,
      body: paidBeyond(ends, beyond.length),
      link: `/community/${community.id}/orders`,
    });
}
