/*
 * Provides the optional steps of a run, which follow the account's lists. They look in the cache
 * for what is worth renewing, send requests through one shared budget and push the results onto
 * one shared array of updates, leaving the cache itself untouched. Their order matters: the feeds
 * step finds communities in group lists that were fetched just before, and the habits step skips
 * what the earlier steps renewed. An answer that fails adds no update, so the cached data stays as
 * it was.
 */
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { isPaged, isRecord } from '@/core/cache/cachedLists';
import { chooseTargets, type HabitTarget, parseTable } from '@/core/habits/habitRules';
import { communityKey, feedKey, groupsKey } from '@/core/queries/keys';

import { type CacheUpdate, firstPage } from './cacheUpdates';
import type { Budget } from './createBudget';
import type { TaskDeps } from './TaskDeps';

export const MAX_FEEDS = 5;
/**
 * Ten minutes; an answer exactly this old already counts as stale, because the comparison is
 * strict.
 */
export const HABIT_FRESH_MS = 600_000;
export const MAX_HABIT_TARGETS = 2;
const MAX_COMING_UP = 2;

const feedPath = (communityId: string, groupId: string) =>
  `/v1/communities/${communityId}/groups/${groupId}/messages?limit=30`;

/** The strips of what comes up, in the lengths that screens have asked for. */
export async function refreshComingUp(client: QueryClient, budget: Budget, updates: CacheUpdate[]) {
  // The lengths come from the cached keys themselves: a key that ends in 5 leads to a request with
  // limit=5. Keys without a number in that place are passed over.
  const limits = client
    .getQueryCache()
    .findAll({ queryKey: ['whats-on', 'coming-up'] })
    .map(({ queryKey }) => queryKey[2])
    .filter((limit) => typeof limit === 'number');
  for (const limit of limits.slice(0, MAX_COMING_UP)) {
    // The budget is checked before a request, not during it, so the last answer may go beyond the
    // limit.
    if (budget.isSpent()) return;
    const body = await budget.body(`/v1/whats-on/coming-up?limit=${limit}`);
    if (body !== null) updates.push([['whats-on', 'coming-up', limit], body]);
  }
}

/** Which community each known group belongs to. */
function communitiesByGroup(client: QueryClient, updates: readonly CacheUpdate[]) {
  const cached = client.getQueryCache().getAll();
  // Updates come after the cached entries, so when both name the same group, the community from
  // this run replaces the older one in the map.
  const known = [...cached.map(({ queryKey, state }): CacheUpdate => [queryKey, state.data]), ...updates];
  const found = new Map<string, string>();
  for (const [[root, communityId, part, ...rest], groups] of known) {
    // Only keys of exactly three parts hold a community's group list; longer ones that start the
    // same way are skipped.
    if (root !== 'communities' || part !== 'groups' || rest.length || !Array.isArray(groups)) continue;
    for (const group of groups) {
      if (isRecord(group) && typeof group.id === 'string') found.set(group.id, String(communityId));
    }
  }
  return found;
}

/** The group feeds that were read last. */
export async function refreshFeeds(client: QueryClient, budget: Budget, updates: CacheUpdate[]) {
  const communityOf = communitiesByGroup(client, updates);
  // Sorting by the time of the last update puts the newest feeds first, and the cut to five comes
  // before the community is looked up.
  const feeds = client
    .getQueryCache()
    .getAll()
    .filter(({ queryKey: [root, groupId, part, ...rest], state }) => {
      const isFeed = root === 'groups' && typeof groupId === 'string' && part === 'messages' && !rest.length;
      return isFeed && isPaged(state.data);
    })
    .toSorted((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)
    .slice(0, MAX_FEEDS);
  for (const { queryKey } of feeds) {
    if (budget.isSpent()) return;
    const groupId = String(queryKey[1]);
    const communityId = communityOf.get(groupId);
    // The path needs a community, which the feed's key does not hold, so a feed without a known
    // one is left as it is.
    if (communityId === undefined) continue;
    const page = await budget.body(feedPath(communityId, groupId));
    if (page !== null) updates.push([feedKey(groupId), firstPage(page)]);
  }
}

/** Tells which answers need no renewal: those of this run and those that are a few minutes old. */
function freshKeys(client: QueryClient, updates: readonly CacheUpdate[], now: number) {
  // Keys are arrays, which a Set compares by identity; their JSON text makes equal keys match. The
  // set is a snapshot, so updates pushed later are not in it.
  const renewed = new Set(updates.map(([key]) => JSON.stringify(key)));
  return (key: QueryKey) =>
    renewed.has(JSON.stringify(key)) ||
    now - (client.getQueryState(key)?.dataUpdatedAt ?? 0) < HABIT_FRESH_MS;
}

/** The places that this person is likely to open next. */
export async function refreshHabits(
  client: QueryClient,
  budget: Budget,
  updates: CacheUpdate[],
  { now, readHabits }: TaskDeps,
  accountId: string,
) {
  // Habits are optional: without a reader, after a failed read or with empty text, the step ends
  // without a request.
  const text = await readHabits?.().catch(() => null);
  if (!text) return;
  const time = now();
  const isFresh = freshKeys(client, updates, time);
  // A community's place needs two answers, its details and its groups, and is fresh only when both
  // are.
  const isFreshTarget = ({ kind, communityId, groupId = '' }: HabitTarget) =>
    kind === 'group'
      ? isFresh(feedKey(groupId))
      : isFresh(communityKey(communityId)) && isFresh(groupsKey(communityId));
  const targets = chooseTargets(parseTable(text, accountId), time, {
    isFresh: isFreshTarget,
    ahead: true,
    n: MAX_HABIT_TARGETS,
  });

  for (const { kind, communityId, groupId } of targets) {
    if (budget.isSpent()) return;
    if (kind === 'group' && groupId) {
      const page = await budget.body(feedPath(communityId, groupId));
      if (page !== null) updates.push([feedKey(groupId), firstPage(page)]);
      continue;
    }
    // One half may still be fresh while the other is stale, so each is checked again before it is
    // requested.
    if (!isFresh(communityKey(communityId))) {
      const community = await budget.body(`/v1/communities/${communityId}`);
      if (community !== null) updates.push([communityKey(communityId), community]);
    }
    // The request for the details may have used up the budget, so it is checked again between the
    // two halves.
    if (budget.isSpent()) return;
    if (!isFresh(groupsKey(communityId))) {
      const answer = await budget.body(`/v1/communities/${communityId}/groups`);
      // The cache holds the bare array under this key, so the list is taken out of its wrapper
      // first.
      if (isRecord(answer) && Array.isArray(answer.groups))
        updates.push([groupsKey(communityId), answer.groups]);
    }
  }
}
