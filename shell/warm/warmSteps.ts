/*
 * Turns an area, its pages and its logos into named jobs, and can run them with limited
 * concurrency. Building the list fetches nothing: each job holds the client and does its work when
 * called. The area's own reads come first, then the pages, then the logos. A caller takes either
 * the list, to queue it elsewhere, or warmUp, which builds and runs it in one go.
 */
import type { QueryClient } from '@tanstack/react-query';

import { ensureTab } from '@/core/api/tabReads';
import { runLimited } from '@/core/launch/runLimited';
import { type RouteTarget } from '@/core/prefetch/pathOf';
import { prefetchFor } from '@/core/prefetch/prefetchFor';
import { myAiQuery } from '@/core/queries/ai';
import { dmThreadsQuery } from '@/core/queries/dmThreads';
import { eventTicketsQuery } from '@/core/queries/events';
import { subscriptionsQuery, ticketsQuery } from '@/core/queries/me';
import { myReportsQuery } from '@/core/queries/reports';
import { prefetchImg } from '@/kit/pictures/prefetchImg';

import { type AnyRead, prefetchRead } from './prefetchRead';
import { warmReads } from './warmReads';

const FRESH_MS = 60_000;

export interface WarmStep {
  /**
   * Has to be unique within an area, because useWarmUp makes queue keys from it. That hook also
   * tells pictures from data by the name `logos`.
   */
  name: string;
  job: () => unknown;
}

/**
 * Objects are compared by their JSON, so the same target with its properties in another order
 * gives another key.
 */
export const targetKey = (target: RouteTarget) =>
  typeof target === 'string' ? target : JSON.stringify(target);

export function warmLogos(logos: readonly string[], most: number, size: number) {
  for (const logo of logos.slice(0, most)) prefetchImg(logo, { w: size, h: size });
}

/** What the screens behind an area read, as one small job each. */
export function warmSteps(
  client: QueryClient,
  area: string,
  pages: readonly RouteTarget[] = [],
  logos: readonly string[] = [],
): WarmStep[] {
  // Whether a query exists is decided while the list is built, so a feature that registers later
  // is missing from this list. The query itself is made only when the job runs.
  const read = (name: string, query?: () => AnyRead): WarmStep[] =>
    query ? [{ name, job: () => prefetchRead(client, query(), { staleTime: FRESH_MS }) }] : [];
  const meTab: WarmStep = { name: 'me-tab', job: () => ensureTab(client, 'me') };
  const own: Record<string, WarmStep[]> = {
    home: [
      ...read('dm-threads', dmThreadsQuery),
      ...read('archived-chats', warmReads.archivedChats),
      meTab,
      ...read('subscriptions', subscriptionsQuery),
      ...read('credits', warmReads.credits),
      ...read('orders-count', warmReads.ordersCount),
      ...read('niches', warmReads.niches),
      ...read('directory', warmReads.directory),
    ],
    me: [
      meTab,
      ...read('purchases', warmReads.purchases),
      ...read('tickets', eventTicketsQuery),
      ...read('bookings', warmReads.bookings),
      ...read('courses', warmReads.courses),
      ...read('subscriptions', subscriptionsQuery),
      ...read('sessions', warmReads.sessions),
      ...read('help-tickets', ticketsQuery),
      ...read('reports', myReportsQuery),
      ...read('ai', myAiQuery),
    ],
  };
  // An area without an entry above gets just its pages and logos.
  return [
    ...(own[area] ?? []),
    ...pages.map((page) => ({ name: `page:${targetKey(page)}`, job: () => prefetchFor(client, page) })),
    {
      name: 'logos',
      // The first 12 logos are fetched in both sizes: 30 logos make 24 small requests and 12 large
      // ones.
      job: () => {
        warmLogos(logos, 24, 20);
        warmLogos(logos, 12, 46);
      },
    },
  ];
}

/** Runs the steps of an area now, a few at a time. */
export const warmUp = (...steps: Parameters<typeof warmSteps>) =>
  runLimited(
    warmSteps(...steps).map(
      ({ job }) =>
        async () =>
          job(),
    ),
  );
