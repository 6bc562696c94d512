import { ApiError } from './ApiError';

const textOf = (message: unknown) => {
  if (Array.isArray(message)) return message.join(', ');
  return typeof message === 'string' ? message : undefined;
};

/** A failed answer as an error that can be shown. */
export function toApiError(status: number, error?: unknown): ApiError {
  const body = (typeof error === 'object' && error !== null ? error : {}) as Record<string, unknown>;
  const code = typeof body.code === 'string' ? body.code : status === 0 ? 'network' : `http.${status}`;
  const message = textOf(body.message) ?? (status === 0 ? 'Network error' : `Request failed (${status})`);
  return new ApiError(code, message, status);
}
