import createClient from 'openapi-fetch';

import { API_URL } from './apiUrl';
import { authorisedFetch } from './authorisedFetch';
import type { OpenApiPaths } from './openApiPaths';
import { firePushMoment, isPushMoment } from './pushMoments';
import { screenReads } from './screenReads';
import { withoutThrowing } from './withoutThrowing';

export { ApiError } from './ApiError';
export { API_URL } from './apiUrl';
export { toApiError } from './toApiError';

/** Calls that only ask, though their question is too long for an address. Never a sign-in: that ends reads. */
const ASKING =
  /^\/v1\/(uploads\/assets\/lookup|realtime\/subscribe|.+\/(market\/quote|messages\/check|picks\/preview|alerts\/check-link))$/;

const isClear = ({ status }: Response) => status !== 502 && status !== 504;

async function send(request: Request) {
  const path = request.url.startsWith(`${API_URL}/`) ? request.url.slice(API_URL.length) : null;
  if (request.method === 'GET' || request.method === 'HEAD') {
    const kept = path && (await screenReads.answer(path));
    if (kept) return kept;
  } else if (!path || !ASKING.test(path)) {
    screenReads.drop();
  }
  let answer: Response | undefined;
  try {
    answer = await authorisedFetch(request);
  } finally {
    // Whoever looks now whether a write without an answer has arrived needs what is true after it.
    if (request.method !== 'GET' && !(answer && isClear(answer))) screenReads.dropBegun();
  }
  if (answer.ok && isPushMoment(request.method, request.url)) firePushMoment();
  return answer;
}

const client = createClient<OpenApiPaths>({ baseUrl: API_URL, fetch: send });

/** The platform's API. Calls never throw: what failed has no `data`, and status 0 when no answer came. */
export const api = {
  GET: withoutThrowing(client.GET),
  POST: withoutThrowing(client.POST),
  PUT: withoutThrowing(client.PUT),
  PATCH: withoutThrowing(client.PATCH),
  DELETE: withoutThrowing(client.DELETE),
};
