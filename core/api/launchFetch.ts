import { probeFetch } from '@/core/launch/launchProbe';

const LAUNCH_MS = 15_000;
const TIMEOUT_MS = 12_000;

const launchedAt = Date.now();

/** Aborts when the caller does, or when no answer has come in time. */
function limited(caller?: AbortSignal | null) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, TIMEOUT_MS);
  if (caller?.aborted) abort();
  caller?.addEventListener('abort', abort);
  return { signal: controller.signal, answered: () => clearTimeout(timer) };
}

/**
 * Sends a request. A phone that wakes up may keep a dead connection open for minutes, so the first reads after
 * the launch are given up early and can be tried again.
 */
export async function launchFetch(request: Request): Promise<Response> {
  const startedAt = Date.now();
  const limit =
    startedAt - launchedAt < LAUNCH_MS && (request.method === 'GET' || request.method === 'HEAD')
      ? limited(request.signal)
      : null;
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
