import createClient from 'openapi-fetch';

import { useAuth } from '@/core/session/useAuth';

import { API_URL } from './apiUrl';
import type { OpenApiPaths } from './openApiPaths';

export { ApiError } from './ApiError';
export { API_URL } from './apiUrl';
export { toApiError } from './toApiError';

export const api = createClient<OpenApiPaths>({ baseUrl: API_URL });

api.use({
  onRequest({ request }) {
    const token = useAuth.getState().session?.accessToken;
    if (token && !request.headers.has('authorization'))
      request.headers.set('authorization', `Bearer ${token}`);
    return request;
  },
  onError: () => Response.error(),
});
