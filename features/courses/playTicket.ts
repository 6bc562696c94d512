import { type QueryClient, queryOptions } from '@tanstack/react-query';

import type { Lesson, PlayTicket } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { platformTime } from '@/core/clock/platformTime';
import { playKey } from '@/core/queries/courses';

const DIRECT_LINK_MS = 3_600_000;
const RENEW_BEFORE_MS = 300_000;
const WITHOUT_EXPIRY_MS = 3_000_000;

const ASSET_CONTENT = /^[^?#]*\/v1\/uploads\/assets\/[^/?#]+\/content\?/;

/** When a signed address says that it ends; NaN when it does not say. */
const expiryIn = (url: string) => Number(/[?&]exp=(\d{9,11})(?:&|$)/.exec(url)?.[1]) * 1000;

/** Where a stored file really lies, so that the player is not sent on for every part of it. Null when unknown. */
export async function directMediaUrl(url: string) {
  if (!ASSET_CONTENT.test(url)) return null;
  const request = new AbortController();
  try {
    const answer = await fetch(`${url}&mode=json`, { signal: request.signal });
    if (!answer.ok || !answer.headers.get('content-type')?.includes('application/json')) return null;
    const { url: direct }: { url?: unknown } = await answer.json();
    if (typeof direct !== 'string') return null;
    const endsAt = Math.min(
      expiryIn(url) || Infinity,
      expiryIn(direct) || Infinity,
      platformTime() + DIRECT_LINK_MS,
    );
    return { url: direct, expiresAt: new Date(endsAt).toISOString() };
  } catch {
    return null;
  } finally {
    // The answer may be the film itself.
    request.abort();
  }
}

export async function fetchPlay(courseId: string, lessonId: string): Promise<PlayTicket> {
  const ticket = await answerOf(
    api.POST('/v1/courses/{courseId}/lessons/{lessonId}/play', { params: { path: { courseId, lessonId } } }),
  );
  const { asset } = ticket;
  if (!asset?.url || (asset.kind !== 'video' && asset.kind !== 'audio')) return ticket;
  const direct = await directMediaUrl(asset.url);
  return direct ? { ...ticket, asset: { ...asset, ...direct } } : ticket;
}

/** For how long from `now` a ticket may be used without asking again. */
export function ticketFreshMs(ticket: PlayTicket | undefined, now = platformTime()) {
  const expiry = Date.parse(ticket?.asset?.expiresAt ?? '') || expiryIn(ticket?.asset?.url ?? '');
  return expiry ? Math.max(0, expiry - RENEW_BEFORE_MS - now) : WITHOUT_EXPIRY_MS;
}

export const playQuery = (courseId: string, lesson: Pick<Lesson, 'id' | 'assetId'>) =>
  queryOptions({
    queryKey: playKey(courseId, lesson),
    queryFn: () => fetchPlay(courseId, lesson.id),
    // The cache counts from the moment that the ticket came.
    staleTime: ({ state }) => ticketFreshMs(state.data, platformTime(state.dataUpdatedAt)),
    meta: { persist: false },
  });

export const prefetchPlay = (client: QueryClient, courseId: string, lesson: Lesson) =>
  client.prefetchQuery(playQuery(courseId, lesson));
