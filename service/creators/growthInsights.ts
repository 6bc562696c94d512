/*
 * Shows the team of a community how it grows: its size over time, how far newcomers got, and which
 * posts drew the most reactions. Each route first checks that the caller is staff, then turns the
 * days asked for into a starting moment. Everything is counted from the stored records on each
 * request.
 */
import type { JoinSource } from '@/contract/insights';
import { activeSince } from '../communities/activeWeekly';
import { cameBetween, sizeAt } from '../communities/comings';
import { joinSourcesOf } from '../communities/joinSources';
import { on } from '../frame/on';
import { ordersOf } from '../money/storedOrders';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { isIn, mustBeStaff } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const DAY_MS = 86_400_000;
const POINTS = 12;
const MOST_POSTS = 10;

/**
 * Keeps the period between 1 and 365 days. Nothing, “abc” and “0” all become 30, “-5” becomes 1
 * and “900” becomes 365.
 */
const daysOf = ({ days }: { days?: string }) => Math.min(365, Math.max(1, Number(days) || 30));
const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();

on('GET /v1/communities/{communityId}/insights/members', ({ world, me, path, query }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const days = daysOf(query);
  const since = daysAgo(days);
  // Runs from the oldest moment to now, both ends included, hence the division by 11 and not 12.
  // For 30 days the points lie about 2.7 days apart.
  const points = Array.from({ length: POINTS }, (_, at) => daysAgo(days * (1 - at / (POINTS - 1))));
  return {
    totals: { active: community.members.filter(isIn).length },
    joined: cameBetween(community, since).length,
    points: points.map((at) => sizeAt(community, at)),
  };
});

function buyersOf(world: World, { id }: StoredCommunity) {
  // A partial refund still leaves a buyer: 50,000 paise paid with 20,000 returned counts. An order
  // returned in full does not, nor does one that cost nothing, as 0 is not more than 0.
  const paid = ordersOf(world).filter(
    ({ communityId, paidAt, totalPaise, refundedPaise }) =>
      communityId === id && paidAt && totalPaise > refundedPaise,
  );
  const plans = subscriptionsOf(world).filter(
    (plan) => plan.communityId === id && plan.status !== 'trialing' && opensNow(plan),
  );
  return new Set([...paid, ...plans].map(({ buyerId }) => buyerId));
}

on('GET /v1/communities/{communityId}/insights/funnel', ({ world, me, path, query }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const since = daysAgo(daysOf(query));
  const newcomers = cameBetween(community, since);
  const active = activeSince(community, since);
  // Not tied to the period, unlike the two lists above. It is only ever matched against newcomers.
  const buyers = buyersOf(world, community);
  const bySource = new Map<string, JoinSource>();
  for (const { personId } of newcomers) {
    const source = joinSourcesOf(community).get(personId) ?? 'link';
    const row = bySource.get(source) ?? { source, joins: 0, paid: 0 };
    row.joins++;
    if (buyers.has(personId)) row.paid++;
    bySource.set(source, row);
  }
  // Each step is measured against all newcomers, not against the step before. Somebody who paid
  // but never took part makes “paid” larger than “tookPart”.
  const countOf = (people: Set<string>) => newcomers.filter(({ personId }) => people.has(personId)).length;
  return {
    steps: [
      { key: 'joined' as const, count: newcomers.length },
      { key: 'tookPart' as const, count: countOf(active) },
      { key: 'paid' as const, count: countOf(buyers) },
    ],
    bySource: [...bySource.values()].toSorted((a, b) => b.joins - a.joins),
  };
});

on('GET /v1/communities/{communityId}/insights/top-posts', ({ world, me, path, query }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const since = daysAgo(daysOf(query));
  // Replies are left out, and so are posts without a reaction. Somebody who is listed under two
  // reactions of one post adds 2.
  const posts = community.groups
    .flatMap(({ messages }) => messages)
    .filter(
      ({ publishedAt, parentId, moderationStatus }) =>
        publishedAt && publishedAt > since && !parentId && moderationStatus === 'approved',
    )
    .map(({ id, body, kind, reactions }) => ({
      id,
      preview: body?.trim().slice(0, 140) ?? '',
      kind,
      reactions: reactions.reduce((sum, { personIds }) => sum + personIds.length, 0),
    }))
    .filter(({ reactions }) => reactions > 0)
    .toSorted((a, b) => b.reactions - a.reactions);
  return { posts: posts.slice(0, MOST_POSTS) };
});
