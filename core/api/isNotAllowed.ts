import { ApiError } from './ApiError';

/** The creator has not given this person the right. */
export const isNotAllowed = (error: unknown) =>
  error instanceof ApiError && error.code === 'staff.not_allowed';
