import type { ExternalSubscriber } from '@/contract/administration';
import { isOver, learnerAccess } from '../courses/courseView';
import { admit } from '../courses/students';
import { coursesOf } from '../courses/storedCourses';
import { tellClosed } from '../courses/tellOfAccess';
import { everySecond } from '../frame/everySecond';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { tellOfLosses } from '../groups/includedGroups';
import { endGrants, type Grant, groupsLost, letBuyerIn, soldProduct } from '../money/bought';
import { notify } from '../people/notifications';
import { isIn, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { outsideOf } from './connectedApps';
import { planMappingOf } from './integrations';

/*
 * Plans that are paid on the creator's own website, in five sentences.
 *
 * 1. Whoever pays there under their number is let in without a request, and has here what the plan opens by now, as if
 *    they had bought it.
 * 2. The website alone tells that a plan is over: nobody is put out because it is silent for a while.
 * 3. `graceDays` after its last day a plan closes what nothing else keeps open.
 * 4. A number can move on to other accounts: it pays for one person, as long as that one is here, also once they have
 *    another number. Once the website tells the number of another member, who has no such plan yet, it pays for that one.
 * 5. A new price is a new plan there, of which its creator hears: whoever pays for one that isn't in her list, yet or any
 *    more, keeps what they have. What she unticks in it closes.
 */

/** Null while the plan runs. */
function opensUntil(community: StoredCommunity, { status, endsAt, lastEventAt }: ExternalSubscriber) {
  if (status === 'active') return null;
  const { graceDays = 0 } = planMappingOf(community).setup ?? {};
  return later(endsAt ?? lastEventAt ?? new Date(0).toISOString(), graceDays * DAY_MS);
}

const isOpen = (community: StoredCommunity, plan: ExternalSubscriber) =>
  !hasCome(opensUntil(community, plan));

/** Who is here, and has the plan. */
const holderOf = ({ members }: StoredCommunity, { membershipId }: ExternalSubscriber) =>
  members.find((member) => member.id === membershipId && isIn(member));

/** The number by which its holder was found. */
const foundBy = keptFor(({ phone }: ExternalSubscriber) => ({ phone }));

/** What somebody has paid for there, and does not have here yet. */
const waitingFor = (community: StoredCommunity, { phone }: Person) =>
  outsideOf(community).filter(
    (plan) =>
      plan.phone === phone &&
      isOpen(community, plan) &&
      (foundBy(plan).phone !== phone || !holderOf(community, plan)),
  );

export const hasPaidOutside = (community: StoredCommunity, who: Person) =>
  waitingFor(community, who).length > 0;

/** What each opened when its plan last stood in the creator's list, and since when it is paid. */
const keptOpen = keptFor((_plan: ExternalSubscriber) => ({
  groupIds: [] as string[],
  courseIds: [] as string[],
  since: new Date().toISOString(),
}));

/** Whoever pays anew at another price has a second plan there, begun within a month of the first one's end. */
const followsOn = (community: StoredCommunity, plan: ExternalSubscriber) =>
  outsideOf(community).find(
    (each) =>
      each.phone === plan.phone &&
      each.status !== 'active' &&
      isOpen(community, each) &&
      keptOpen(plan).since > later(opensUntil(community, each)!, -31 * DAY_MS),
  );

function opensWith(community: StoredCommunity, plan: ExternalSubscriber) {
  const listed = planMappingOf(community).setup?.mappings.find(
    ({ externalPlanId }) => externalPlanId === plan.externalPlanId,
  );
  const own = keptOpen(plan);
  const hasNone = !listed && plan.status === 'active' && own.groupIds.length + own.courseIds.length === 0;
  const before = hasNone && followsOn(community, plan);
  const { groupIds = [], courseIds = [] } = listed ?? (before ? keptOpen(before) : own);
  return Object.assign(own, { groupIds, courseIds });
}

/** A group or a course that opens as soon as they join. */
export const waitsOutside = (community: StoredCommunity, id: string, who: Person) =>
  waitingFor(community, who).some((plan) => {
    const { groupIds, courseIds } = opensWith(community, plan);
    return groupIds.includes(id) || courseIds.includes(id);
  });

/** Someone else pays for this group there by a number under which nobody is here. */
export const awaitsPayer = (community: StoredCommunity, groupId: string, me: Person) =>
  outsideOf(community).some(
    (plan) =>
      plan.phone !== me.phone &&
      isOpen(community, plan) &&
      !holderOf(community, plan) &&
      opensWith(community, plan).groupIds.includes(groupId),
  );

export function paysOutside(community: StoredCommunity, personId: string) {
  const id = membershipOf(community, personId)?.id;
  return outsideOf(community).some(
    (plan) => id !== undefined && plan.membershipId === id && isOpen(community, plan),
  );
}

function payerOf(world: World, community: StoredCommunity, plan: ExternalSubscriber) {
  const found = foundBy(plan);
  const holder = holderOf(community, plan);
  if (holder && found.phone === plan.phone) return holder;
  const owner = world.people.find(({ phone }) => phone === plan.phone);
  // A number that nobody has here any more is that of whoever paid with it before.
  const named = owner
    ? membershipOf(community, owner.id)
    : outsideOf(community)
        .filter((each) => each.phone === plan.phone && foundBy(each).phone === plan.phone)
        .flatMap((each) => holderOf(community, each) ?? [])[0];
  const hasOwn = outsideOf(community).some(
    (each) =>
      each !== plan &&
      each.externalPlanId === plan.externalPlanId &&
      each.membershipId === named?.id &&
      isOpen(community, each),
  );
  // Whoever pays for somebody else with their own number would have the same plan twice.
  if (!named || (holder && hasOwn)) return holder;
  found.phone = plan.phone;
  return named;
}

const REMIND_MS = 3 * DAY_MS;

/** Who has a plan now, and what it opens. */
function followPlan(world: World, community: StoredCommunity, plan: ExternalSubscriber) {
  const until = opensUntil(community, plan);
  const payer = isOpen(community, plan) ? payerOf(world, community, plan) : undefined;
  const { groupIds, courseIds } = opensWith(community, plan);
  const product = soldProduct(community, plan.id);
  const isPayers = ({ personId }: Grant) => personId === payer?.personId;
  const isOut = ({ groupId }: Grant) => !groupIds.includes(groupId);
  // Taken out of a plan that goes on: they pay for it still.
  const lost = groupsLost(
    world,
    community,
    product.grants.filter((grant) => isPayers(grant) && isOut(grant)),
  );
  endGrants(world, community, product, (grant) => !isPayers(grant) || isOut(grant));
  tellOfLosses(world, community, lost);
  if (!payer) return [];

  plan.membershipId = payer.id;
  const { personId } = payer;
  const picks = community.groups
    .filter(({ id, archivedAt }) => groupIds.includes(id) && !archivedAt)
    .filter(({ id }) => !product.grants.some(({ groupId }) => groupId === id))
    .map(({ id: groupId }) => ({ groupId, accessDays: null }));
  letBuyerIn(community, product, { personId, boughtAt: new Date().toISOString() }, picks);
  for (const grant of product.grants) {
    if (grant.until !== until) grant.remindAt = until && later(until, -REMIND_MS);
    Object.assign(grant, { until, renews: !until });
  }
  return [{ personId, courseIds }];
}

export function followOutsidePlans(world: World, community: StoredCommunity) {
  const running = outsideOf(community).flatMap((plan) => followPlan(world, community, plan));
  for (const course of coursesOf(community)) {
    const payers = running.flatMap(({ personId, courseIds }) =>
      courseIds.includes(course.id) ? personId : [],
    );
    for (const personId of payers) {
      const { source } = learnerAccess(course, personId);
      // Its days are those of the plan.
      if (!isOver(course) && (!source || source === 'plan'))
        admit(course, personId, 'outside').accessDays = null;
    }
    for (const [personId, student] of course.students) {
      if (student.source !== 'outside' || student.endedAt || payers.includes(personId)) continue;
      student.endedAt = new Date().toISOString();
      if (running.some((plan) => plan.personId === personId)) tellClosed(world, community, course, personId);
    }
  }
}

/** Plans that somebody has paid for. */
const knownPlans = keptFor((_community: StoredCommunity) => new Set<string>());

/** Until its creator chooses what a new plan opens, newcomers who pay for it find their group shut, with a price on it. */
function tellOfNewPlans(world: World, community: StoredCommunity) {
  const { setup } = planMappingOf(community);
  const known = knownPlans(community);
  for (const { externalPlanId: id, status } of outsideOf(community)) {
    if (!setup || status !== 'active' || known.has(id)) continue;
    known.add(id);
    if (setup.mappings.some(({ externalPlanId }) => externalPlanId === id)) continue;
    notify(world, community.creatorId, {
      type: 'community.new_outside_plan',
      title: asWritten(community.name, id),
      body: 'People pay for this new plan on your website. Choose what it opens here.',
      communityId: community.id,
      link: `/community/${community.id}/plan-mapping`,
    });
  }
}

everySecond((world) => {
  for (const community of world.communities) {
    followOutsidePlans(world, community);
    tellOfNewPlans(world, community);
  }
});
