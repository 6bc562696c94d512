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

/** For a call whose status says it all: its answer may have no body. */
export async function doneWith(call: Promise<Outcome<unknown>>) {
  const { error, response } = await call;
  if (!response.ok) throw toApiError(response.status, error);
}
