import { toApiError } from './toApiError';

interface Outcome<T> {
  data?: T;
  error?: unknown;
  response: Response;
}

/** What a call answered. A failed one is thrown as an error that can be shown. */
export async function answerOf<T>(call: Promise<Outcome<T>>): Promise<T> {
  const { data, error, response } = await call;
  if (data === undefined) throw toApiError(response.status, error);
  return data;
}
