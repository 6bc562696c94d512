/** How long an answer may take to begin. By itself a phone waits on a dead connection for many minutes. */
export const PATIENCE_MS = { read: 30_000, write: 90_000 };

export const isRead = ({ method }: Request) => method === 'GET' || method === 'HEAD';

/** Aborts when the caller does, or when no answer has come in time. */
export function limited(ms: number, caller?: AbortSignal | null) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, ms);
  if (caller?.aborted) abort();
  caller?.addEventListener('abort', abort);
  return { signal: controller.signal, answered: () => clearTimeout(timer) };
}

/** Gives a request up when no answer has begun in time, also one that still waits for fresh tokens. */
export async function inTime(request: Request, send: (request: Request) => Promise<Response>) {
  const { signal, answered } = limited(PATIENCE_MS[isRead(request) ? 'read' : 'write'], request.signal);
  const givenUp = new Promise<never>((_, refuse) => {
    signal.addEventListener('abort', () => refuse(new Error('No answer in time')));
  });
  try {
    return await Promise.race([send(new Request(request, { signal })), givenUp]);
  } finally {
    answered();
  }
}
