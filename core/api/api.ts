import createClient from 'openapi-fetch';

import { API_URL } from './apiUrl';
import { authorisedFetch } from './authorisedFetch';
import type { OpenApiPaths } from './openApiPaths';
import { firePushMoment, isPushMoment } from './pushMoments';
import { withoutThrowing } from './withoutThrowing';

export { ApiError } from './ApiError';
export { API_URL } from './apiUrl';
export { toApiError } from './toApiError';

async function send(request: Request) {
  const answer = await authorisedFetch(request);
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
