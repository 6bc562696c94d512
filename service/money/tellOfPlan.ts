/*
 * Writes to a plan's buyer when the plan cannot go on after a rest, when a payment is due, and
 * when their time is over. The last two share `tellUnpaid`, which sets the title and the usual
 * link. Asking for payment also marks the plan with the day it named, so repeated calls stay
 * silent until that day moves.
 */
import { asWritten, type Words } from '../frame/words';
import { dayAndClock } from '../frame/timeWords';
import { notify, whileWaiting } from '../people/notifications';
import { communityBy } from '../world/access';
import type { World } from '../world/World';
import { groupOfPlan, isDoor } from './planAccess';
import { accessEnd, type StoredSubscription } from './storedSubscriptions';

/** Its creator may have renamed it since it was bought. */
const nameOf = (world: World, plan: StoredSubscription) =>
  groupOfPlan(communityBy(world, plan.communityId), plan)?.name ?? plan.product.name;

/** Its group has filled up while it rested, or its community is closed to them. */
export function tellOfRest(world: World, plan: StoredSubscription, isOutside: boolean) {
  notify(world, plan.buyerId, {
    type: 'subscription.rests',
    title: asWritten(nameOf(world, plan)),
    body: isOutside
      ? 'Join the community again to go on with this plan. It is paused now, and nothing was charged.'
      : 'There is no place in the group now. Your plan stays paused, and nothing was charged.',
    communityId: plan.communityId,
    link: isOutside ? `/community/${plan.communityId}` : `/subscriptions/${plan.id}`,
  });
}

function tellUnpaid(
  world: World,
  plan: StoredSubscription,
  body: Words,
  {
    link = `/subscriptions/${plan.id}`,
    until,
  }: { link?: string; until?: ReturnType<typeof whileWaiting> } = {},
) {
  const { id: communityId, name } = communityBy(world, plan.communityId);
  // The plan for a whole community has its name.
  const names = new Set([name, nameOf(world, plan)]);
  // The set drops a repeated name: a plan called the same as its community gives a title with one
  // name, otherwise the community's comes first.
  notify(world, plan.buyerId, {
    type: 'subscription.unpaid',
    title: asWritten(...names),
    body,
    communityId,
    link,
    until,
  });
}

/** Its renewal failed, and there is some time left to pay. They hear each day once. */
export function askToPay(world: World, plan: StoredSubscription) {
  // The latest of the three possible ends. The demo's `grace` plan starts with `toldUnpaid` equal
  // to its `graceEndsAt`, so it is not asked again for that day.
  const day = accessEnd(plan);
  if (plan.toldUnpaid === day) return;
  // The mark is kept on the plan itself, so this needs the stored plan; on a copy it would be lost
  // and the notice would repeat.
  plan.toldUnpaid = day;
  const until = dayAndClock(day);
  // An imported plan gets no sentence about a failed payment, and its text begins with the day to
  // pay by.
  const [en, hi] = plan.imported ? ['', ''] : ['Your payment did not go through. ', 'आपका पेमेंट नहीं हो पाया। '];
  const [and, aur] = isDoor(communityBy(world, plan.communityId), plan)
    ? [' and to keep your groups and classes here', ' और यहाँ के ग्रुप और क्लास बनाए रखने']
    : ['', ''];
  const words = {
    en: `${en}Pay by ${until.en} to stay in${and}`,
    hi: `${hi}जुड़े रहने${aur} के लिए ${until.hi} तक पेमेंट करें`,
  };
  // For plans paid through a store or imported, `link` is undefined below, and `tellUnpaid` falls
  // back to the plan's own page.
  const isPaidHere = plan.route !== 'store' && !plan.imported;
  // The condition reads the plan afresh at each call, so it turns false once the end of access has
  // moved.
  tellUnpaid(world, plan, words, {
    link: isPaidHere ? `/growth/payment-failed?subscriptionId=${plan.id}` : undefined,
    until: whileWaiting(() => accessEnd(plan) === day),
  });
}

/**
 * Keeps no mark of having told, unlike `askToPay`: each call sends a notice.
 */
export const tellOver = (world: World, plan: StoredSubscription) =>
  tellUnpaid(world, plan, 'Your time is over, so this is closed to you now');
