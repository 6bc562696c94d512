/*
 * Words an error for people, from the most specific text to the least: the tests' own text for an
 * API code, then `reasonOf` or the error's message, then the fallback.
 */
import { ApiError } from '@/core/api/ApiError';
import { reasonOf } from '@/core/api/errorText';
import type { Strings } from '@/strings/Strings';

export const knownRefusal = ({ tests }: Strings, error: unknown) =>
  error instanceof ApiError ? (tests.errors as Record<string, string | undefined>)[error.code] : undefined;

/** Why something about a test was refused, for people. */
export function refusal(strings: Strings, error: unknown, fallback: string) {
  const known = knownRefusal(strings, error);
  if (known) return known;
  if (error instanceof ApiError || !(error instanceof Error)) return reasonOf(error) ?? fallback;
  const { message } = error;
  // Technical messages such as "Failed to fetch" give way to the fallback.
  return !message || /^network|fetch/i.test(message) ? fallback : message;
}
