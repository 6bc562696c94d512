import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { myDmThreadsKey } from './keys';

/** My chats with creators. */
export const dmThreadsQuery = () =>
  queryOptions({
    queryKey: myDmThreadsKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/dm-threads'))).threads,
  });
