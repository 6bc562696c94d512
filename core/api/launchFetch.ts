import { probeFetch } from '@/core/launch/launchProbe';

const LAUNCH_MS = 15_000;
/** How long an answer may take to begin. By itself a phone waits on a dead connection for many minutes. */
const PATIENCE_MS = { launch: 12_000, read: 30_000, write: 90_000 };

const launchedAt = Date.now();

/** Aborts when the caller does, or when no answer has come in time. */
function limited(ms: number, caller?: AbortSignal | null) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, ms);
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
  const isRead = request.method === 'GET' || request.method === 'HEAD';
  const kind = !isRead ? 'write' : startedAt - launchedAt < LAUNCH_MS ? 'launch' : 'read';
  const limit = limited(PATIENCE_MS[kind], request.signal);
  let status: number | undefined;
  try {
    const answer = await fetch(request, { signal: limit.signal });
    status = answer.status;
    return answer;
  } finally {
    limit.answered();
    probeFetch(request.url, Date.now() - startedAt, status);
  }
}
