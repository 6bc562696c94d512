import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const myReportsKey = ['me', 'reports'] as const;

/** What I reported and did not take back. */
export const myReportsQuery = () =>
  queryOptions({
    queryKey: myReportsKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/reports'))).reports,
  });
