import { probeFetch } from '@/core/launch/launchProbe';

import { isRead, limited } from './inTime';

const LAUNCH_MS = 15_000;
const TIMEOUT_MS = 12_000;

const launchedAt = Date.now();

/**
 * Sends a request. A phone that wakes up may keep a dead connection open for minutes, so the first reads after
 * the launch are given up early and can be tried again.
 */
export async function launchFetch(request: Request): Promise<Response> {
  const startedAt = Date.now();
  const limit =
    startedAt - launchedAt < LAUNCH_MS && isRead(request) ? limited(TIMEOUT_MS, request.signal) : null;
  let status: number | undefined;
  try {
    const answer = await (limit ? fetch(request, { signal: limit.signal }) : fetch(request));
    status = answer.status;
    return answer;
  } finally {
    limit?.answered();
    probeFetch(request.url, Date.now() - startedAt, status);
  }
}
