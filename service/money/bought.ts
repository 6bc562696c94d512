import type { IncludedGroupPick } from '@/contract/includedGroups';
import { everySecond } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { endOfDay } from '../frame/indiaDays';
import { keep, keptFor } from '../frame/keptFor';
import { isKeptOut, letIn } from '../groups/joinRequests';
import { groupMember, isStaff } from '../world/access';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import { waitingDates } from '../world/standStill';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';

const DAY_MS = 86_400_000;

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

export interface SoldProduct {
  included: IncludedGroupPick[];
  startsAt: string | null;
  /** Each purchase, with the groups that it opened, and whether its seller has handed it over. */
  buyers: { personId: string; boughtAt: string; opened?: Grant[]; handedOver?: true }[];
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

/** Access that counts from the start ends later when that is put off. An earlier start takes no days away. */
export function moveStart(product: SoldProduct, startsAt: string) {
  product.startsAt = startsAt;
  for (const buyer of product.buyers)
    for (const own of buyer.opened ?? []) {
      const span = spanOf(product, buyer.boughtAt, own.days ?? null);
      if (!span.until || !lastsLonger({ ...own, ...span }, own)) continue;
      const isSame = (grant: Grant) => isOf(own.groupId, buyer.personId)(grant) && grant.until === own.until;
      for (const grant of [...product.grants.filter(isSame), own]) Object.assign(grant, span);
    }
}

/** Whether a purchase still gives its buyer what lasts so many days. */
export const isStillTheirs = (product: SoldProduct, buyerId: string, days?: number | null) =>
  product.buyers.some((buyer) => {
    const end = buyer.personId === buyerId ? endOf(product, buyer.boughtAt, days) : '';
    return end === null || end > new Date().toISOString();
  });

const isOf = (groupId: string, who: string) => (grant: Grant) =>
  grant.personId === who && grant.groupId === groupId;

/**
 * Lets a buyer into the groups that come with the product. Who is in by another way stays in once either of them ends.
 * Bought or paid again it lasts longer, and brings nobody back who has left or was taken out. Days count from the
 * purchase, or from the moment at which the group was added to it.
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
    if (!group) continue;
    const isTheirs = isOf(groupId, buyer.personId);
    const member = groupMember(group, buyer.personId);
    if (member && !allGrantsOf(community).some(isTheirs)) member.notOnlyBought = true;
    const grant = {
      personId: buyer.personId,
      groupId,
      days: accessDays,
      ...spanOf(product, from, accessDays),
    };
    buyer.opened = [...(buyer.opened ?? []), { ...grant }];
    const own = product.grants.find(isTheirs);
    if (own) {
      if (lastsLonger(grant, own)) Object.assign(own, grant);
      continue;
    }
    if (!member && !isKeptOut(group, buyer.personId)) {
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
) {
  const product = soldProduct(community, productId);
  const buyer = { personId: buyerId, boughtAt: paidAt ?? new Date().toISOString() };
  product.buyers.push(buyer);
  letBuyerIn(community, product, buyer, product.included);
}

/** What has another way in beside the purchase, or has become free, stays open without it. */
const staysOpen = (group: StoredGroup, who: string) =>
  group.joinMode === 'open' || groupMember(group, who)?.notOnlyBought === true;

/** Of these grants those without which nothing holds their owner in the group. They may have left it before. */
export function onlyWaysIn(community: StoredCommunity, grants: Grant[]) {
  const others = allGrantsOf(community).filter((grant) => !grants.includes(grant));
  return grants.flatMap(({ groupId, personId: who }) => {
    const group = community.groups.find(({ id }) => id === groupId);
    const isHeld = !group || staysOpen(group, who) || others.some(isOf(groupId, who));
    return isHeld ? [] : { group, who };
  });
}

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

/** Ends these grants, and the memberships that rest on nothing else. */
export function endGrants(community: StoredCommunity, product: SoldProduct, ends: (grant: Grant) => boolean) {
  const over = product.grants.filter(ends);
  if (over.length === 0) return;
  const leaving = onlyWaysIn(community, over);
  product.grants = product.grants.filter((grant) => !ends(grant));
  for (const { group, who } of leaving) {
    // The team is in every group, and leaves it with the team.
    const member = groupMember(group, who);
    if (!isStaff(community, who)) letOut(group, who);
    else if (member) member.withTeam = true;
    // What was added to its plan later has taken them in without a purchase of its own.
    for (const added of community.groups.filter((each) => comesWith(group, each)))
      endOtherWay(community, added, who, group);
  }
}

/** Whether a group comes with the plan of a paid one. */
const comesWith = ({ productId }: StoredGroup, { syncedPlanIds }: StoredGroup) =>
  syncedPlanIds.some((id) => id === productId);

/**
 * A plan or a batch that opened the group has ended, or the paid group that it came with. The team stays, as does whoever
 * bought it, was let in without it, or is in another paid group that it comes with.
 */
export function endOtherWay(community: StoredCommunity, group: StoredGroup, who: string, paid?: StoredGroup) {
  const member = groupMember(group, who);
  if (member?.invited || member?.letInFree || group.joinMode === 'open') return;
  const isOther = (each: StoredGroup) => each !== paid && comesWith(each, group) && groupMember(each, who);
  if (isStaff(community, who)) {
    // They are in it with the team by now, and leave with it.
    if (member) member.withTeam = true;
  } else if (member && allGrantsOf(community).some(isOf(group.id, who))) member.notOnlyBought = false;
  else if (!community.groups.some(isOther)) letOut(group, who);
}

/** A refunded order: the buyer has the groups that came with it for as long as their other purchases of it opened them. */
export function forgetSale(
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
  endGrants(community, product, (grant) => isTheirs(grant) && !longestGrant(left, grant.groupId));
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
export const tellsEnd = ({ groups }: StoredCommunity, { groupId, personId: who, until, renews }: Grant) =>
  until === null ? !renews : !groups.some((group) => group.id === groupId && staysOpen(group, who));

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

everySecond(({ communities }) => {
  const now = new Date().toISOString();
  for (const community of communities)
    for (const product of productsOf(community).values())
      endGrants(community, product, ({ until }) => until !== null && until <= now);
});

export const hasBought = (community: StoredCommunity, productId: string, buyerId: string) =>
  soldProduct(community, productId).buyers.some((buyer) => buyer.personId === buyerId);
