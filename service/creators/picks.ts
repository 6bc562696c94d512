/*
 * Keeps each community's recommended products and its product comparisons, and answers the
 * requests that list them, count clicks, set price alerts and take votes. The lists are made from
 * the table below and then changed in place by the handlers, so counts last only as long as
 * `keptFor` gives back the same objects. Who watches a pick and who voted for what is held beside
 * them, by person, and keeps anybody from being counted twice for an alert or a vote. What a
 * reader gets of a comparison is a copy made for them.
 */
import { isForAll } from '@/contract/agreed/isForAll';
import type { AffiliatePick, ProductComparison } from '@/contract/picks';
import { checkOneOf } from '../frame/checkField';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayRead, mySide } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';

/**
 * Prices are in whole rupees here; `pickOf` turns them into paise.
 */
type Told = Pick<AffiliatePick, 'kind' | 'title' | 'merchant'> & {
  price: number;
  was?: number;
  group?: string;
  /** Its link leads nowhere any more. */
  broken?: true;
};

/**
 * By the handle of the community. One that isn't in the table has no picks.
 */
const TOLD: Record<string, Told[]> = {
  dhaaga: [{ kind: 'pick', title: 'Tan leather sandals', merchant: 'example.com', price: 1299, was: 1799 }],
  ledger: [{ kind: 'pick', title: 'A ruled account book', merchant: 'example.org', price: 240, was: 300 }],
  riverside: [
    {
      kind: 'deal',
      title: 'Reflective running vest',
      merchant: 'example.com',
      price: 499,
      was: 899,
      group: 'crew',
    },
    { kind: 'pick', title: 'Wide-toe running shoes', merchant: 'example.com', price: 3299, group: 'crew' },
    { kind: 'pick', title: 'Steel bottle, 750 ml', merchant: 'example.org', price: 449, broken: true },
  ],
};

/**
 * From 1799 down to 1299 is 500 off, 27.79 percent, told as 28. An old price that is missing, zero
 * or not above the new one gives 0, so there is no negative discount and no division by zero.
 */
export const percentOff = (price: number, was: number | null | undefined) =>
  was && was > price ? Math.round(((was - price) * 100) / was) : 0;

const pickOf = (
  handle: string,
  { kind, title, merchant, price, was, group, broken }: Told,
): AffiliatePick => {
  // Made from handle and title: a new title means a new id and new links, and two picks of one
  // community must not share a title.
  const id = demoId(`pick ${handle} ${title}`);
  return {
    id,
    kind,
    title,
    url: `https://${merchant}/${id}`,
    shortUrl: `https://${merchant}/${id.slice(0, 6)}`,
    merchant,
    collection: null,
    groupId: group ? demoId(`group ${handle} ${group}`) : null,
    productId: null,
    imageKey: null,
    pricePaise: price * 100,
    mrpPaise: was ? was * 100 : null,
    percentOff: percentOff(price, was),
    dealEndsAt: kind === 'deal' ? moment('+2d 23:00') : null,
    commissionBps: 400,
    clicks: 31,
    clicks30d: 12,
    alerts: 3,
    estCommissionPaise: 0,
    archivedAt: null,
    createdAt: moment('12d'),
    linkBrokenAt: broken ? moment('1d') : null,
    linkCheckedAt: moment('1d'),
  };
};

export const picksOf = keptFor(({ handle }: StoredCommunity) =>
  (TOLD[handle] ?? []).map((told) => pickOf(handle, told)),
);

/**
 * The votes of the options must add up to `totalVotes`, here 28 + 12 = 40, because a vote moves
 * both by steps and never counts them afresh.
 */
export const comparisonsOf = keptFor(({ handle }: StoredCommunity): ProductComparison[] =>
  handle === 'riverside'
    ? [
        {
          id: demoId('comparison torches'),
          question: 'Head torch or hand torch?',
          myVote: null,
          totalVotes: 40,
          options: [
            {
              id: demoId('torch head'),
              label: 'Head torch',
              pricePaise: 59900,
              votes: 28,
              percent: 70,
              pickId: null,
            },
            {
              id: demoId('torch hand'),
              label: 'Hand torch',
              pricePaise: 24900,
              votes: 12,
              percent: 30,
              pickId: null,
            },
          ],
        },
      ]
    : [],
);

/** Who asked for a price alert. */
export const watchersOf = keptFor((_pick: AffiliatePick) => new Set<string>());

/** The option that each person chose. */
const votesOf = keptFor((_comparison: ProductComparison) => new Map<string, string>());

/** An option stays when its pick is taken out, and leads nowhere any more. */
export function comparisonView(
  community: StoredCommunity,
  comparison: ProductComparison,
  readerId: string,
): ProductComparison {
  // An option without a pick has null here, which matches no id, so it stays null.
  const isOffered = (pickId: string | null) =>
    picksOf(community).some(({ id, archivedAt }) => id === pickId && !archivedAt);
  // The stored comparison keeps its `pickId`; only the copy loses it. Its own `myVote` is
  // overwritten for each reader, so no one's choice ends up in the shared object.
  return {
    ...comparison,
    options: comparison.options.map((option) =>
      isOffered(option.pickId) ? option : { ...option, pickId: null },
    ),
    myVote: votesOf(comparison).get(readerId) ?? null,
  };
}

const pickBy = (community: StoredCommunity, pickId: string) =>
  picksOf(community).find(({ id, archivedAt }) => id === pickId && !archivedAt) ??
  refuse(404, 'pick.not_found', 'This is no longer offered');

/** What is shown in one group is for those who read there, or can join by themselves. */
export function isFor(readerId: string, community: StoredCommunity, { groupId }: AffiliatePick) {
  // A pick with a null `groupId` finds no group, and is for every reader.
  const group = community.groups.find(({ id }) => id === groupId);
  return !group || isForAll(group) || mayRead(community, group, readerId);
}

on('GET /v1/communities/{communityId}/market/picks', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  // Asking for one group leaves out the picks of other groups, but keeps those that belong to
  // none.
  const shown = picksOf(community).filter(
    (pick) =>
      !pick.archivedAt &&
      (!query.groupId || !pick.groupId || pick.groupId === query.groupId) &&
      isFor(me.id, community, pick),
  );
  // Picks, deals and alerts come from the same filtered list, so an alert on something this reader
  // can't see now isn't told. Comparisons are not narrowed by group.
  return {
    picks: shown.filter(({ kind }) => kind === 'pick'),
    deals: shown.filter(({ kind }) => kind === 'deal'),
    comparisons: comparisonsOf(community).map((comparison) => comparisonView(community, comparison, me.id)),
    alertPickIds: shown.filter((pick) => watchersOf(pick).has(me.id)).map(({ id }) => id),
  };
});

on('POST /v1/communities/{communityId}/market/picks/{pickId}/click', ({ world, me, path }) => {
  const pick = pickBy(mySide(world, me, path.communityId), path.pickId);
  pick.clicks += 1;
  pick.clicks30d += 1;
  return { url: pick.url };
});

on('POST /v1/communities/{communityId}/market/picks/{pickId}/alert', ({ world, me, path }) => {
  const pick = pickBy(mySide(world, me, path.communityId), path.pickId);
  // Looked up before the person is added: asking twice raises the count once.
  if (!watchersOf(pick).has(me.id)) pick.alerts += 1;
  watchersOf(pick).add(me.id);
  return { ok: true };
});

on('DELETE /v1/communities/{communityId}/market/picks/{pickId}/alert', ({ world, me, path }) => {
  // Also one that was taken out since.
  const pick = picksOf(mySide(world, me, path.communityId)).find(({ id }) => id === path.pickId);
  // `delete` is true only if the person was in the set, so a repeated request doesn't lower the
  // count again. An unknown pick is answered with ok as well.
  if (pick && watchersOf(pick).delete(me.id)) pick.alerts -= 1;
  return { ok: true };
});

on(
  'POST /v1/communities/{communityId}/market/comparisons/{comparisonId}/vote',
  ({ world, me, path, body }) => {
    const community = mySide(world, me, path.communityId);
    const comparison =
      comparisonsOf(community).find(({ id }) => id === path.comparisonId) ??
      refuse(404, 'comparison.not_found', 'This is no longer offered');
    // Must be an option of this very comparison; otherwise the total would grow below without any
    // option gaining a vote.
    const chosen = checkOneOf(
      body,
      'optionId',
      comparison.options.map(({ id }) => id),
    );
    // Read before the new choice is written over it. Afterwards both would be the same, and no
    // vote would ever move.
    const before = votesOf(comparison).get(me.id);
    votesOf(comparison).set(me.id, chosen);
    if (!before) comparison.totalVotes += 1;
    for (const option of comparison.options) {
      // A first vote for the head torch makes 29 of 41, told as 71 percent, and leaves 12, told as
      // 29. Moving it to the hand torch gives 28 and 13 of 41, so 68 and 32. Choosing the same
      // again adds 1 and takes 1. Every share is worked out again, since the total may have
      // changed for all.
      option.votes += Number(option.id === chosen) - Number(option.id === before);
      option.percent = Math.round((option.votes * 100) / comparison.totalVotes);
    }
    return comparisonView(community, comparison, me.id);
  },
);
