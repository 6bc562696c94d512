import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** The chats that I moved out of the way. */
export const archivedChatsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'archived-chats'),
    queryFn: async () => (await answerOf(api.GET('/v1/me/archived-chats'))).items,
  });
