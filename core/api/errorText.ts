import type { Strings } from '@/strings/Strings';

import { ApiError } from './ApiError';

/** What a person reads of a failure: what the platform said, or in their language that it said nothing. */
export function errorText(error: Error, { common, offline }: Pick<Strings, 'common' | 'offline'>) {
  const { code, message } = error instanceof ApiError ? error : { code: 'http.0', message: '' };
  if (code === 'network') return common.offline;
  if (code === 'http.429') return common.tooMany;
  const saidNothing = !message || (code.startsWith('http.') && message.startsWith('Request failed ('));
  return saidNothing ? offline.couldntLoadBody : message;
}
