import type { Strings } from '@/strings/Strings';

import { ApiError } from './ApiError';
import { SaidError } from './SaidError';

/** Why the platform or the app refused, in words for people; null when there is no reason, or no answer. */
export function reasonOf(error: unknown): string | null {
  if (error instanceof SaidError) return error.message;
  if (!(error instanceof ApiError) || error.code === 'network') return null;
  const { code, message } = error;
  const saidNothing = !message || (code.startsWith('http.') && message.startsWith('Request failed ('));
  return saidNothing ? null : message;
}

/** What a person reads of a failure: what the platform said, or in their language that it said nothing. */
export function errorText(error: Error, { common, offline }: Pick<Strings, 'common' | 'offline'>) {
  const code = error instanceof ApiError ? error.code : null;
  if (code === 'network') return common.offline;
  if (code === 'http.429') return common.tooMany;
  return reasonOf(error) ?? offline.couldntLoadBody;
}
