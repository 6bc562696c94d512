import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const creditPacksQuery = () =>
  queryOptions({
    queryKey: ['credits', 'packs'],
    queryFn: async () => (await answerOf(api.GET('/v1/credits/packs'))).packs,
  });
