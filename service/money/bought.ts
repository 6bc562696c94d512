import type { IncludedGroupPick } from '@/contract/includedGroups';
import { everySecond } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, endOfDay, hasCome, later } from '../frame/indiaDays';
import { keep, keptFor } from '../frame/keptFor';
import { isKeptOut, letIn } from '../groups/joinRequests';
import { groupMember, isStaff } from '../world/access';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import { waitingDates } from '../world/standStill';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

/** Someone is in a group because of what they bought. */
export interface Grant {
  personId: string;
  groupId: string;
  /** Null for as long as they own it. */
  until: string | null;
  /** Only with a plan from the creator's website: whether it goes on there, period by period. */
  renews?: boolean;
  /** How many days a purchase gives. */
  days?: number | null;
  /** When its owner hears that it ends soon. */
  remindAt?: string | null;
}

/** Access that ends so soon needs no reminder. */
const REMIND_DAYS = 3;

/** Its last days, of which its buyer has heard by then. */
export const endsSoonAt = ({ until, days }: Pick<Grant, 'until' | 'days'>, at: string) =>
  until !== null && at < until && (days ?? 0) > REMIND_DAYS && later(until, -REMIND_DAYS * DAY_MS) <= at;

export interface SoldProduct {
  included: IncludedGroupPick[];
  startsAt: string | null;
  /** Each purchase, with the groups that it opened, and whether its seller has handed it over. */
  buyers: {
    personId: string;
    boughtAt: string;
    opened?: Grant[];
    handedOver?: boolean;
    /** It cost nothing, beside others that do: what members pay for does not come with it. */
    isFree?: boolean;
  }[];
  grants: Grant[];
}

const told: Record<string, Record<string, CastName[]>> = {
  riverside: {
    'course riverside five-weeks': ['arjun', 'neha', 'dev'],
    'market product riverside race-pack': ['arjun'],
    'market product riverside stretch': ['arjun'],
  },
};

const productsOf = keptFor(({ handle }: StoredCommunity) => {
  const products = new Map<string, SoldProduct>();
  for (const [name, buyers] of Object.entries(told[handle] ?? {}))
    products.set(demoId(name), {
      included: [],
      startsAt: null,
      grants: [],
      buyers: buyers.map((who, at) => ({ personId: personId(who), boughtAt: moment(`${20 + at}d 10:00`) })),
    });
  if (handle === 'chalk')
    products.set(demoId('course chalk algebra'), {
      included: [{ groupId: demoId('group chalk board'), accessDays: 90 }],
      startsAt: null,
      grants: [],
      buyers: [],
    });
  return products;
});

/** What a community keeps of one thing that it sells: who bought it, and which groups come with it. */
export function soldProduct(community: StoredCommunity, productId: string): SoldProduct {
  const products = productsOf(community);
  if (!products.has(productId))
    products.set(productId, { included: [], startsAt: null, buyers: [], grants: [] });
  return products.get(productId)!;
}

/** When access ends that lasts so many days from this moment or from a later start: with its last day, which people read. */
function endOf({ startsAt }: SoldProduct, from: string, days?: number | null) {
  const begins = [from, startsAt ?? ''].toSorted().at(-1)!;
  return days ? endOfDay(days, Date.parse(begins)) : null;
}

/** Until when a purchase opens a group, and when its buyer is reminded of the end. */
function spanOf(product: SoldProduct, from: string, days: number | null): Pick<Grant, 'until' | 'remindAt'> {
  const until = endOf(product, from, days);
  const tells = until && (days ?? 0) > REMIND_DAYS;
  return { until, remindAt: tells ? new Date(Date.parse(until) - REMIND_DAYS * DAY_MS).toISOString() : null };
}

/** The days that one purchase has opened in a group count from this moment, if they last longer then. */
export function countFrom(product: SoldProduct, own: Grant, from: string) {
  const span = spanOf(product, from, own.days ?? null);
  if (!span.until || !lastsLonger({ ...own, ...span }, own)) return;
  const isSame = (grant: Grant) => isOf(own.groupId, own.personId)(grant) && grant.until === own.until;
  for (const grant of [...product.grants.filter(isSame), own]) Object.assign(grant, span);
}

/** Access that counts from the start ends later when that is put off. An earlier start takes no days away. */
export function moveStart(product: SoldProduct, startsAt: string | null, waits = (_buyerId: string) => true) {
  product.startsAt = startsAt;
  for (const buyer of product.buyers.filter(({ personId: id }) => waits(id)))
    for (const own of buyer.opened ?? []) if (!hasCome(own.until)) countFrom(product, own, buyer.boughtAt);
}

const MONTH_DAYS = 28;

/**
 * Months that come with those of a class leave no gap between two payments: they have no end while their buyer is in it,
 * and once it is over, they last as long again.
 */
export function keepWhileIn(product: SoldProduct, who: string, isIn: boolean) {
  for (const grant of product.grants) {
    const { days, until } = grant;
    if (grant.personId !== who || !days || days < MONTH_DAYS || (until === null) === isIn) continue;
    const span = spanOf(product, new Date().toISOString(), days);
    Object.assign(grant, isIn ? { until: null, remindAt: null } : span);
  }
}

/** Whether a purchase still gives its buyer what lasts so many days. That of an earlier run is over when the next begins. */
export const isStillTheirs = ({ buyers }: SoldProduct, buyerId: string, days: number | null) =>
  buyers.some(
    ({ personId: who, boughtAt }) =>
      who === buyerId && !(days && hasCome(endOfDay(days, Date.parse(boughtAt)))),
  );

const isOf = (groupId: string, who: string) => (grant: Grant) =>
  grant.personId === who && grant.groupId === groupId;

/**
 * Lets a buyer into the groups that come with the product. Who is in by another way stays in once either of them ends.
 * Bought or paid again it lasts longer, and brings nobody back who has left or was taken out. Days count from the
 * purchase, or from the moment at which the group was added to it; bought again as it ends, they stand behind those that
 * are left.
 */
export function letBuyerIn(
  community: StoredCommunity,
  product: SoldProduct,
  buyer: SoldProduct['buyers'][number],
  picks: IncludedGroupPick[],
  from = buyer.boughtAt,
) {
  for (const { groupId, accessDays } of picks) {
    const group = community.groups.find(({ id }) => id === groupId);
    if (!group || (buyer.isFree && group.joinMode === 'payment')) continue;
    const own = product.grants.find(isOf(groupId, buyer.personId));
    const begins = own && endsSoonAt(own, from) ? own.until! : from;
    const grant = {
      personId: buyer.personId,
      groupId,
      days: accessDays,
      ...spanOf(product, begins, accessDays),
    };
    buyer.opened = [...(buyer.opened ?? []), { ...grant }];
    if (own) {
      if (lastsLonger(grant, own)) Object.assign(own, grant);
      continue;
    }
    if (!groupMember(group, buyer.personId) && !isKeptOut(group, buyer.personId)) {
      letIn(group, buyer.personId);
      // What had closed to them with it opens again, if this purchase does not open it anyway.
      for (const added of community.groups.filter((each) => comesWith(group, each)))
        if (hasLost(added, buyer.personId) && !picks.some((pick) => pick.groupId === added.id))
          letIn(added, buyer.personId);
    }
    product.grants.push(grant);
  }
}

/** A paid order: areas that sell things call it once the money has come. */
export function recordSale(
  community: StoredCommunity,
  productId: string,
  buyerId: string,
  paidAt?: string | null,
  isFree = false,
) {
  const product = soldProduct(community, productId);
  const buyer = { personId: buyerId, boughtAt: paidAt ?? new Date().toISOString(), isFree };
  product.buyers.push(buyer);
  letBuyerIn(community, product, buyer, product.included);
}

type Seat = [world: World, community: StoredCommunity, group: StoredGroup, who: string];

/** Who is in a group with a plan or a class: each area tells of its own. */
export const waysIn: ((...seat: Seat) => boolean)[] = [];

/** Whether a group comes with the plan of a paid one. */
const comesWith = ({ productId }: StoredGroup, { syncedPlanIds }: StoredGroup) =>
  syncedPlanIds.some((id) => id === productId);

/** Is in through an open door, an invite or a yes of the team. */
export function isInFree(group: StoredGroup, who: string) {
  const member = groupMember(group, who);
  return !!member && (group.joinMode === 'open' || !!member.invited || !!member.letInFree);
}

/**
 * Whoever is in a group stays there for as long as one thing holds them: an open door, an invite or a yes of the team, a
 * purchase, a plan, a class, or a paid group that it comes with. What is `over` holds nobody.
 */
function isHeld(over: Grant[], ...seat: Seat): boolean {
  const [world, community, group, who] = seat;
  const member = groupMember(group, who);
  return (
    group.joinMode === 'open' ||
    !!member?.invited ||
    !!member?.letInFree ||
    allGrantsOf(community).some((grant) => isOf(group.id, who)(grant) && !over.includes(grant)) ||
    waysIn.some((hasWayIn) => hasWayIn(...seat)) ||
    community.groups.some(
      (paid) => comesWith(paid, group) && groupMember(paid, who) && isHeld(over, world, community, paid, who),
    )
  );
}

/** Whoever has these groups with nothing else. The team is in all of them. */
export const groupsLost = (world: World, community: StoredCommunity, ending: Grant[]) =>
  ending.flatMap(({ groupId, personId: who }) => {
    const group = community.groups.find(({ id }) => id === groupId);
    const isIn = group && groupMember(group, who) && !isStaff(community, who);
    return isIn && !isHeld(ending, world, community, group, who) ? { group, who } : [];
  });

/** Whose paid time in a group ran out while they were in it. */
export const formerlyIn = keptFor(
  (_group: StoredGroup): { personId: string; from: string; until: string }[] => [],
);

/** Their paid time in it ran out, and the team has not taken them out of it lately. */
const hasLost = (group: StoredGroup, who: string) =>
  formerlyIn(group).some(({ personId: id }) => id === who) &&
  !groupMember(group, who) &&
  !isKeptOut(group, who);

function letOut(group: StoredGroup, who: string) {
  const member = groupMember(group, who);
  if (member)
    keep(formerlyIn(group), { personId: who, from: member.joinedAt, until: new Date().toISOString() });
  group.members = group.members.filter(({ personId: id }) => id !== who);
}

/** What had them in the group has ended. They may have left it before, and still have what came with it. */
export function leaveUnlessHeld(...[world, community, group, who]: Seat) {
  if (isHeld([], world, community, group, who)) return;
  // The team is in every group, and leaves it with the team.
  const member = groupMember(group, who);
  if (!isStaff(community, who)) letOut(group, who);
  else if (member) member.withTeam = true;
  for (const added of community.groups.filter((each) => comesWith(group, each)))
    leaveUnlessHeld(world, community, added, who);
}

/** What opens a group next to whoever was in it until their plan or purchase closed. */
export const opensNext: ((...seat: Seat) => void)[] = [];

/** Ends these grants, and the memberships that rest on nothing else. */
export function endGrants(
  world: World,
  community: StoredCommunity,
  product: SoldProduct,
  ends: (grant: Grant) => boolean,
) {
  const over = product.grants.filter(ends);
  product.grants = product.grants.filter((grant) => !ends(grant));
  for (const { groupId, personId: who } of over) {
    const group = community.groups.find(({ id }) => id === groupId);
    if (!group) continue;
    const wasIn = groupMember(group, who);
    leaveUnlessHeld(world, community, group, who);
    if (wasIn && !groupMember(group, who)) for (const open of opensNext) open(world, community, group, who);
  }
}

/** A refunded order: the buyer has the groups that came with it for as long as their other purchases of it opened them. */
export function forgetSale(
  world: World,
  community: StoredCommunity,
  productId: string,
  buyerId: string,
  paidAt?: string | null,
) {
  const product = soldProduct(community, productId);
  const isTheirs = (entry: { personId: string }) => entry.personId === buyerId;
  const theirs = product.buyers.filter(isTheirs);
  const gone = theirs.find(({ boughtAt }) => boughtAt === paidAt) ?? theirs.at(-1);
  product.buyers = product.buyers.filter((buyer) => buyer !== gone);
  const now = new Date().toISOString();
  const left = theirs
    .flatMap((buyer) => (buyer === gone ? [] : (buyer.opened ?? [])))
    .filter(({ until }) => until === null || until > now);
  for (const grant of product.grants.filter(isTheirs))
    Object.assign(grant, longestGrant(left, grant.groupId));
  endGrants(world, community, product, (grant) => isTheirs(grant) && !longestGrant(left, grant.groupId));
}

/** Closes what came with a class while its fee is late, and answers what they are no longer in. */
export function restSale(world: World, community: StoredCommunity, productId: string, buyerId: string) {
  const product = soldProduct(community, productId);
  const isTheirs = (grant: Grant) => grant.personId === buyerId;
  const lost = groupsLost(world, community, product.grants.filter(isTheirs)).map(({ group }) => group);
  endGrants(world, community, product, isTheirs);
  return lost.filter((group) => !groupMember(group, buyerId));
}

/** Opens it again, for as long as it was theirs. */
export function resumeSale(community: StoredCommunity, productId: string, buyerId: string) {
  const product = soldProduct(community, productId);
  const buyer = product.buyers.findLast((each) => each.personId === buyerId);
  if (buyer) letBuyerIn(community, product, buyer, product.included);
}

export const allGrantsOf = (community: StoredCommunity) =>
  [...productsOf(community).values()].flatMap(({ grants }) => grants);

export const lastsLonger = (one: Grant, other: Grant) =>
  other.until !== null && (one.until === null || one.until > other.until);

/** What decides when somebody has to leave a group. */
export const longestGrant = <Some extends Grant>(grants: Some[], groupId: string): Some | undefined =>
  grants
    .filter((grant) => grant.groupId === groupId)
    .toSorted((a, b) => Number(lastsLonger(b, a)) - Number(lastsLonger(a, b)))[0];

/** Whether a purchase tells how long its owner stays. Where the group stays open, only one without an end does. */
export function tellsEnd(world: World, community: StoredCommunity, grant: Grant) {
  if (grant.until === null) return !grant.renews;
  const group = community.groups.find(({ id }) => id === grant.groupId);
  return !group || !isHeld(allGrantsOf(community), world, community, group, grant.personId);
}

/** The groups that a person has with a purchase. */
export const grantsOf = (community: StoredCommunity, buyerId: string) =>
  [...productsOf(community)].flatMap(([productId, { grants }]) =>
    grants.filter((grant) => grant.personId === buyerId).map((grant) => ({ ...grant, productId })),
  );

waitingDates.push((_world, community, moved) => {
  for (const { grants, buyers } of productsOf(community).values())
    for (const grant of [...grants, ...buyers.flatMap(({ opened }) => opened ?? [])])
      // The creator's website counts its own days.
      if (grant.renews === undefined)
        Object.assign(grant, { until: moved(grant.until), remindAt: moved(grant.remindAt) });
});

everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of world.communities)
    for (const product of productsOf(community).values())
      endGrants(world, community, product, ({ until }) => until !== null && until <= now);
});

export const hasBought = (community: StoredCommunity, productId: string, buyerId: string) =>
  soldProduct(community, productId).buyers.some((buyer) => buyer.personId === buyerId);
