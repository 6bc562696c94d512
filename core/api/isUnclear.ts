import { ApiError } from './ApiError';

/** A gateway that gave up, or a broken line, says nothing about whether a write arrived. */
export const isUnclear = (error: unknown) =>
  error instanceof ApiError && [0, 502, 504].includes(error.status);
