/*
 * Describes the reads of what is on: coming up, live now, cities, preferences, the person's plan,
 * single items and calls. All their keys begin with `whatsOnKey`, and `readWhatsOnAgain` uses that
 * to mark them stale together after a change. Freshness differs from read to read, from 30 seconds
 * for the plan to five minutes for cities and preferences.
 */
import { type QueryClient, queryOptions } from '@tanstack/react-query';

import type { WhatsOnPlan } from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const whatsOnKey = ['whats-on'] as const;

/**
 * After a booking, a payment or a cancelling: nobody is offered what they have, and whoever plans finds it in their own
 * day, too. The finder's overview ages by itself.
 */
export function readWhatsOnAgain(client: QueryClient) {
  void client.invalidateQueries({
    queryKey: whatsOnKey,
    // Compares the second key part, so entries under 'overview' are passed over and the others
    // below the prefix go stale.
    predicate: ({ queryKey }) => queryKey[1] !== 'overview',
  });
  // The calendar lies outside `whatsOnKey` and has to be invalidated separately.
  void client.invalidateQueries({ queryKey: typedKey('me', 'calendar') });
}

export const comingUpKey = [...whatsOnKey, 'coming-up'] as const;

/** The background refresh finds these entries by their key, and takes the limit from it. */
export const comingUpQuery = (limit = 5) =>
  queryOptions({
    queryKey: [...comingUpKey, limit],
    queryFn: () => answerOf(api.GET('/v1/whats-on/coming-up', { params: { query: { limit } } })),
    staleTime: 60_000,
  });

export const liveNowQuery = () =>
  queryOptions({
    queryKey: [...whatsOnKey, 'live-now'],
    queryFn: () => answerOf(api.GET('/v1/whats-on/live-now')),
    staleTime: 60_000,
  });

/**
 * Without text no `q` is sent, and only that list is marked to persist, not the result of each
 * text typed.
 */
export const citiesQuery = (q: string) =>
  queryOptions({
    queryKey: [...whatsOnKey, 'cities', q],
    queryFn: () => answerOf(api.GET('/v1/whats-on/cities', { params: { query: q ? { q } : {} } })),
    staleTime: 300_000,
    meta: { persist: !q },
  });

export const prefsQuery = () =>
  queryOptions({
    queryKey: [...whatsOnKey, 'prefs'],
    queryFn: () => answerOf(api.GET('/v1/me/whats-on-prefs')),
    staleTime: 300_000,
  });

export const planKey = typedKey<WhatsOnPlan>(whatsOnKey, 'plan');

export const planQuery = () =>
  queryOptions({
    queryKey: planKey,
    queryFn: () => answerOf(api.GET('/v1/me/whats-on-plan')),
    staleTime: 30_000,
  });

/**
 * Splits at the first colon: 'event:a:7' gives the kind 'event' and the id 'a:7'. Without a colon
 * `indexOf` gives -1, and with a leading one 0; `enabled` then keeps the query from running by
 * itself on a broken path.
 */
export function itemQuery(itemKey: string) {
  const colon = itemKey.indexOf(':');
  const path = { kind: itemKey.slice(0, colon), id: itemKey.slice(colon + 1) };
  return queryOptions({
    queryKey: [...whatsOnKey, 'item', itemKey],
    queryFn: () => answerOf(api.GET('/v1/whats-on/items/{kind}/{id}', { params: { path } })),
    // Sample cards exist only in the app.
    enabled: colon > 0 && !path.id.startsWith('fx-'),
    staleTime: 45_000,
  });
}

export const callsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...whatsOnKey, 'calls', communityId],
    queryFn: () =>
      answerOf(api.GET('/v1/whats-on/calls/{communityId}', { params: { path: { communityId } } })),
    staleTime: 45_000,
  });

/**
 * Takes kind and id already apart, unlike `itemQuery`, and sets no freshness time of its own.
 */
export const visibilityQuery = (kind: string, id: string) =>
  queryOptions({
    queryKey: [...whatsOnKey, 'visibility', kind, id],
    queryFn: () =>
      answerOf(api.GET('/v1/whats-on/items/{kind}/{id}/visibility', { params: { path: { kind, id } } })),
  });
