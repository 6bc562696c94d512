import { queryOptions, useQuery } from '@tanstack/react-query';

import type { QuietHours } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const MY_QUIET_KEY = typedKey<QuietHours | null>('me', 'quiet-hours');

const myQuietQuery = () =>
  queryOptions({
    queryKey: MY_QUIET_KEY,
    queryFn: async () => (await answerOf(api.GET('/v1/me/quiet-hours'))).quietHours ?? null,
  });

export const useMyQuietHours = () => useQuery(myQuietQuery());
