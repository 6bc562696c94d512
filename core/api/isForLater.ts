import { ApiError } from './ApiError';
import { isUnclear } from './isUnclear';

/** No answer, or a platform that is busy: what may arrive twice is sent again until it is taken or refused. */
export const isForLater = (error: unknown) =>
  isUnclear(error) || (error instanceof ApiError && [429, 503].includes(error.status));
