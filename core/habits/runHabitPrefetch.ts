/*
 * Turns the habits table into warm-up work: picks the likely places, leaves out those with young
 * data, and queues the route code and the data of the rest. The queued items hold functions, so
 * choosing a place fetches nothing by itself. One age limit serves both the choice of places and
 * the single reads, which keeps the two in agreement.
 */
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { screenReads } from '@/core/api/screenReads';
import { readDataSaver } from '@/core/background/dataPrefs';
import { runLimited } from '@/core/launch/runLimited';
import { codeItem } from '@/core/prefetch/codeItem';
import { pageView } from '@/core/prefetch/combinedReads';
import { routeFile } from '@/core/prefetch/homeChain';
import { pageLater } from '@/core/prefetch/pageLater';
import { communityQuery } from '@/core/queries/community';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { groupsQuery } from '@/core/queries/groups';
import { communityKey, feedKey, groupsKey } from '@/core/queries/keys';
import type { WarmItem } from '@/core/warm/WarmItem';
import { dataItem, warmQueue } from '@/core/warm/warmQueue';

import { chooseTargets, type HabitTarget } from './habitRules';
import { loadHabits } from './habits';

export const HABIT_FRESH_MS = 60_000;
/** The combined read of a page that is only likely to open keeps its answers for longer. */
export const HABIT_SERVE_MS = 180_000;

/**
 * Spread after a query's own options, so this age wins. With a community read 90 s ago and its
 * groups 20 s ago, the place counts as stale but only the community is fetched again.
 */
const fresh = { staleTime: HABIT_FRESH_MS };

/** Whether a place needs no fetching. */
export function habitFresh(client: QueryClient, target: HabitTarget, now = Date.now()) {
  // A query without any state counts as updated at time 0, and so is never young.
  const isYoung = (key: QueryKey) => now - (client.getQueryState(key)?.dataUpdatedAt ?? 0) < HABIT_FRESH_MS;
  const { kind, communityId, groupId } = target;
  // A chat is judged by its feed alone, though warming it also asks for the community and its
  // groups.
  if (kind === 'group') return groupId !== undefined && isYoung(feedKey(groupId));
  return isYoung(communityKey(communityId)) && isYoung(groupsKey(communityId));
}

/**
 * Functions and not promises: a read starts when `runLimited` gets to it.
 */
const communityReads = (client: QueryClient, communityId: string) => [
  () => client.prefetchQuery({ ...communityQuery(communityId), ...fresh }),
  () => client.prefetchQuery({ ...groupsQuery(communityId), ...fresh }),
];

async function warmCommunity(client: QueryClient, communityId: string) {
  // The combined read waits for both single ones; a failure among them does not hold it back.
  await runLimited(communityReads(client, communityId));
  const later = () => pageLater(client, communityId);
  const target = { later, serveMs: HABIT_SERVE_MS };
  await screenReads.primeRead('page', communityId, pageView(client, communityId), target);
}

const warmGroup = (client: QueryClient, communityId: string, groupId: string) =>
  runLimited([
    ...communityReads(client, communityId),
    () => client.prefetchInfiniteQuery({ ...groupFeedQuery(communityId, groupId), ...fresh }),
  ]);

/** The code and the data of each place. */
export const habitItems = (client: QueryClient, targets: readonly HabitTarget[]): WarmItem[] =>
  targets.flatMap(({ kind, communityId, groupId }) => {
    const page = `/community/${communityId}`;
    // A group target without a group id is warmed as its community's page.
    if (kind !== 'group' || !groupId) {
      const data = dataItem('', page, () => warmCommunity(client, communityId));
      // The key comes after the spread and so wins; for `c1` it is `habit:/community/c1`.
      return [codeItem(routeFile('(app)/community/[id]/index')), { ...data, key: `habit:${page}` }];
    }
    const chat = `${page}/groups/${groupId}`;
    const data = dataItem('', chat, () => warmGroup(client, communityId, groupId));
    return [
      codeItem(routeFile('(app)/community/[id]/groups/[groupId]/index')),
      { ...data, key: `habit:${chat}` },
    ];
  });

/** Queues the places that this person opens most, ahead of all other work. */
export async function runHabitPrefetch(client: QueryClient, now = Date.now()) {
  if (await readDataSaver()) return [];
  // Freshness and choice are judged at the same moment.
  const isFresh = (target: HabitTarget) => habitFresh(client, target, now);
  const targets = chooseTargets(await loadHabits(), now, { isFresh });
  if (targets.length) warmQueue.enter('habit', habitItems(client, targets), { first: true });
  // The places are returned once queued, not once fetched.
  return targets;
}
