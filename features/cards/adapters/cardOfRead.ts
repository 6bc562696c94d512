import type { UseQueryResult } from '@tanstack/react-query';

import { ApiError } from '@/core/api/ApiError';

import type { HubCardSpec } from '../frame/HubCardSpec';

/** What an adapter answers: a card, null for none, and nothing while it still reads. */
export type Adapted = HubCardSpec | null | undefined;

/** A refusal is newer than the answer that was kept; any other failure leaves that standing. */
export function cardOfRead<Answer>(
  read: UseQueryResult<Answer>,
  cardOf: (answer: Answer) => Adapted,
): Adapted {
  const { data, error, isFetched, isPaused } = read;
  if (error instanceof ApiError && (error.status === 403 || error.status === 404)) return null;
  if (data !== undefined) return cardOf(data);
  return isFetched || isPaused ? null : undefined;
}
