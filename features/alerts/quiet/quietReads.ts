import { queryOptions, useQuery } from '@tanstack/react-query';

import type { QuietHours } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const myQuietKey = typedKey<QuietHours | null>('me', 'quiet-hours');

const myQuietQuery = () =>
  queryOptions({
    queryKey: myQuietKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/quiet-hours'))).quietHours ?? null,
  });

export const useMyQuietHours = () => useQuery(myQuietQuery());
