import { ApiError } from '@/core/api/ApiError';

/** What was taken out meanwhile, an attempt or a question of it, holds nobody up. */
export function unlessGone(error: unknown) {
  if (!(error instanceof ApiError && error.status === 404)) throw error;
}
