/*
 * Reads the person's own reports and caches the bare list from the answer's `reports` field, which
 * is the type that the key declares.
 */
import { queryOptions } from '@tanstack/react-query';

import type { ContentReport } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '../cache/typedKey';

export const myReportsKey = typedKey<ContentReport[]>('me', 'reports');

/** What I reported and did not take back. */
export const myReportsQuery = () =>
  queryOptions({
    queryKey: myReportsKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/reports'))).reports,
  });
