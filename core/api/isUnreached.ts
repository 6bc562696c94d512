import { ApiError } from './ApiError';

/** The platform did not answer at all. */
export const isUnreached = (error: unknown) => error instanceof ApiError && error.status === 0;
