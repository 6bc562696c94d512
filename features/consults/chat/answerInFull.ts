import { ApiError } from '@/core/api/ApiError';
import { toApiError } from '@/core/api/toApiError';

interface Outcome<T> {
  data?: T;
  error?: unknown;
  response: Response;
}

/** As `answerOf`, but a refusal brings along what the platform says besides: which form or amount it is about. */
export async function answerInFull<T>(call: Promise<Outcome<T>>): Promise<T> {
  const { data, error, response } = await call;
  if (data !== undefined) return data;
  const { code, message, status } = toApiError(response.status, error);
  throw new ApiError(code, message, status, { ...(error as object) });
}
