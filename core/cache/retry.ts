import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { ApiError } from '@/core/api/ApiError';

const RETRIES = 2;
const FIRST_WAIT_MS = 1000;
const LONGEST_WAIT_MS = 30_000;

const fieldsOf = (error: unknown) => (error ?? {}) as Partial<Pick<ApiError, 'status' | 'detail'>>;

/** Tries again where a second try may help: no answer, a busy server, a fault of the server. */
export function shouldRetry(failureCount: number, error: unknown) {
  if (failureCount >= RETRIES) return false;
  const { status } = fieldsOf(error);
  return typeof status !== 'number' || status === 0 || status === 408 || status === 429 || status >= 500;
}

/** The platform has said no to this read, and would again: older answers must not take its place. */
export function wasRefused(client: QueryClient, queryKey: QueryKey) {
  const error = client.getQueryState(queryKey)?.error;
  return Boolean(error) && !shouldRetry(0, error);
}

/** Doubles with each failure, spread so that phones do not all come back at once; the server may ask for more. */
export function retryDelay(failureCount: number, error: unknown, random = Math.random()) {
  const wait = Math.min(LONGEST_WAIT_MS, FIRST_WAIT_MS * 2 ** failureCount);
  const asked = Number(fieldsOf(error).detail?.retryAfter);
  const server = Number.isFinite(asked) && asked > 0 ? Math.min(asked * 1000, LONGEST_WAIT_MS) : 0;
  return Math.max(server, Math.round(wait / 2 + random * (wait / 2)));
}

/** How long to wait before asking again about something that the server is still working on. */
export function pendingPollMs(updateCount: number) {
  if (updateCount < 15) return 4000;
  return updateCount < 31 ? 15_000 : 60_000;
}
