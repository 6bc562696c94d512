/*
 * Carries out one refresh, from the first checks to the stored result. Conditions that need no
 * request are tested first; then the steps collect their answers as a list of updates, and the
 * cache is not changed until the requests are over. Session, running app and saved text are looked
 * at again before anything is put in place, because the requests take time. The outcome then tells
 * whether the updates went to the running app or to storage, or why they were dropped.
 */
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { ScreenPart } from '@/contract/screens';
import { isRecord } from '@/core/cache/cachedLists';
import { openSaved } from '@/core/cache/persistedCache';
import { myCommunitiesKey } from '@/core/queries/keys';
import type { AuthSession } from '@/core/session/session';

import { applyUpdates, type CacheUpdate, scratchClient, textOf, updatesFromParts } from './cacheUpdates';
import { createBudget } from './createBudget';
import { refreshComingUp, refreshFeeds, refreshHabits } from './refreshSteps';
import type { TaskDeps } from './TaskDeps';

/** A token that ends sooner would end during the run. */
export const TOKEN_MARGIN_MS = 120_000;

/**
 * Offline also covers answers that came but were of no use, such as a status of 500. Written with
 * an empty list of keys means that nothing was replaced or stored.
 */
export type BackgroundRefreshOutcome =
  | 'data-saver'
  | 'signed-out'
  | 'token-expired'
  | 'no-cache'
  | 'other-account'
  | 'offline'
  | 'refused'
  | 'live'
  | 'written'
  | 'cache-moved';

export interface BackgroundRefreshResult {
  outcome: BackgroundRefreshOutcome;
  /** The size of all answers, in characters. */
  bytes: number;
  /** What was replaced. */
  keys: QueryKey[];
}

const ended = (outcome: BackgroundRefreshOutcome, bytes = 0, keys: QueryKey[] = []) => ({
  outcome,
  bytes,
  keys,
});

/**
 * Gives the reason against a run, or null when it may start. With 120,000 ms left the token is
 * good enough, with 119,999 it is not; a session without an end time counts as expired.
 */
function mayRun(session: AuthSession | null, now: number) {
  if (!session?.accessToken || !session.account?.id) return 'signed-out';
  return session.expiresAt && session.expiresAt - now >= TOKEN_MARGIN_MS ? null : 'token-expired';
}

/** The lists of the account, in one call. */
async function readLists(client: QueryClient, read: ReturnType<typeof createBudget>['read']) {
  const mine = client.getQueryData(myCommunitiesKey);
  // A running list with entries selects the home screen; an empty or uncached one selects chats.
  const answer = await read(`/v1/me/screens/${mine?.running?.length ? 'home?view=member' : 'chats'}`);
  if (answer?.status === 401 || answer?.status === 403) return 'refused';
  const parts = answer?.status === 200 && isRecord(answer.body) ? answer.body.parts : undefined;
  // A string ends the run as its outcome, while an array holds the updates to go on with.
  return Array.isArray(parts) ? updatesFromParts(parts as ScreenPart[]) : 'offline';
}

/** Renews the saved server data while the app is closed, or the running app's own. Never renews a token. */
export async function runBackgroundRefresh(deps: TaskDeps): Promise<BackgroundRefreshResult> {
  if (await deps.dataSaver()) return ended('data-saver');
  const session = await deps.readSession();
  const refusal = mayRun(session, deps.now());
  if (refusal || !session) return ended(refusal ?? 'signed-out');
  const accountId = session.account.id;

  const live = deps.live();
  // A running app's client is used directly, so the saved text is neither read nor opened then.
  const saved = live ? null : await deps.readCache();
  const opened = live ? null : openSaved(saved, accountId, deps.now());
  if (typeof opened === 'string') return ended(opened);
  const client = live ?? scratchClient(opened?.state ?? {});

  const budget = createBudget(deps, session.accessToken);
  const lists = await readLists(client, budget.read);
  if (typeof lists === 'string') return ended(lists, budget.spent());
  const updates: CacheUpdate[] = [...lists];
  await refreshComingUp(client, budget, updates);
  await refreshFeeds(client, budget, updates);
  await refreshHabits(client, budget, updates, deps, accountId);

  // The person may have signed out, opened the app or had something else written meanwhile.
  const at = deps.now();
  // Answers fetched for one account must not be stored under another, so a changed or missing
  // account drops them.
  if ((await deps.readSession())?.account?.id !== accountId) return ended('signed-out', budget.spent());
  // An app opened meanwhile gets the updates in its own client, except for lists in use, and this
  // run writes nothing to storage.
  const nowLive = deps.live();
  if (nowLive) return ended('live', budget.spent(), applyUpdates(nowLive, updates, at, true));
  const keys = applyUpdates(client, updates, at, false);
  if (!keys.length) return ended('written', budget.spent());
  // Saving replaces the whole text, so a difference from what was read at the start means that a
  // newer write would be lost. A run that began with the app's client has no earlier text to
  // compare.
  if (!live && (await deps.readCache()) !== saved) return ended('cache-moved', budget.spent());
  await deps.writeCache(textOf(client, accountId, at));
  return ended('written', budget.spent(), keys);
}
