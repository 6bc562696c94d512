/*
 * Sends the notices about the day on which a group ends. The text comes from `endsAt` as the group
 * has it now, so a change must be stored before the call. Plans are served first, then purchases,
 * and last the creator, if the group has a price and someone else made the change. The set `told`
 * keeps a buyer reached through a plan from hearing it again through a purchase.
 */
import { asWritten, type Both } from '../frame/words';
import { wasTakenOut } from '../communities/takeOut';
import { allGrantsOf } from './bought';
import { eventsOf } from '../events/storedEvents';
import { dayWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { groupMember } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { nextPaymentOf } from './nextPayment';
import { groupOfPlan, openedBy } from './planAccess';
import { isLive, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

const GOES_ON: Both = { en: 'The group goes on.', hi: 'ग्रुप चलता रहेगा।' };

const ends = (endsAt: string): Both => {
  const day = dayWords(endsAt);
  return {
    en: `This group ends on ${day.en}. If you have paid for longer, ask the creator about the rest.`,
    hi: `यह ग्रुप ${day.hi} को ख़त्म होगा। अगर आपने इससे आगे तक का पेमेंट किया है, तो बाकी समय के बारे में क्रिएटर से पूछें।`,
  };
};

/**
 * The day on which a group ends was set, moved or taken back: whoever has it with a plan, also with that of another group,
 * or with a purchase hears it. The chat of an event ends with that.
 */
export function tellOfGroupEnd(world: World, by: Person, community: StoredCommunity, group: StoredGroup) {
  const { endsAt } = group;
  const isOwn = (plan: StoredSubscription) => plan.group?.id === group.id;
  const says = endsAt ? ends(endsAt) : GOES_ON;
  // `next` is joined on in each language and is given only while no end is set: a group that is
  // ending gets no word of a next payment.
  const tell = (who: string, link: string, next?: Both) =>
    notify(world, who, {
      type: 'subscription.group_end',
      title: asWritten(community.name, group.name),
      body: next ? { en: `${says.en} ${next.en}`, hi: `${says.hi} ${next.hi}` } : says,
      communityId: community.id,
      link,
    });
  // `includes` compares by identity, so `group` must be the community's own object and not a copy.
  // Plans that are paused or unpaid still count as live and are told.
  const opening = subscriptionsOf(world).filter(
    (plan) =>
      plan.communityId === community.id &&
      openedBy(community, groupOfPlan(community, plan)).includes(group) &&
      plan.status !== 'pending' &&
      isLive(plan) &&
      !wasTakenOut(community, plan.buyerId),
  );
  const told = new Set<string>();
  // Plans of this very group come first. A buyer who also has it through another group's plan is
  // then already in `told`, and that second plan is skipped. Own plans are never skipped, so two
  // of them bring two notices, each with its own link.
  for (const plan of opening.toSorted((a, b) => Number(isOwn(b)) - Number(isOwn(a)))) {
    if (!isOwn(plan) && (told.has(plan.buyerId) || !groupMember(group, plan.buyerId))) continue;
    told.add(plan.buyerId);
    tell(plan.buyerId, `/subscriptions/${plan.id}`, endsAt ? undefined : nextPaymentOf(world, plan)?.says);
  }
  // Stops only after the plans have been told; purchases and the creator are left out for an
  // event's chat.
  if (eventsOf(community).some(({ groupId }) => groupId === group.id)) return;
  const page = `/community/${community.id}/groups/${group.id}`;
  const bought = allGrantsOf(community).filter(({ groupId }) => groupId === group.id);
  // The set makes several grants of one person a single notice, and whoever is no longer in the
  // group hears nothing.
  for (const who of new Set(bought.map(({ personId }) => personId)))
    if (groupMember(group, who) && !told.has(who)) tell(who, page);
  // What comes in here ends with the group.
  if (group.price && by.id !== community.creatorId) tell(community.creatorId, page);
}
