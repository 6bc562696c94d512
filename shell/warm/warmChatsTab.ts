import type { QueryClient } from '@tanstack/react-query';

import { archivedChatsQuery } from '@/core/queries/archivedChats';
import { dmThreadsQuery } from '@/core/queries/dmThreads';

import { prefetchAbsent } from './prefetchRead';

/** A tab that is drawn ahead asks for nothing: without these, the list of chats would wait at its first press. */
export function warmChatsTab(client: QueryClient) {
  for (const read of [dmThreadsQuery(), archivedChatsQuery()]) void prefetchAbsent(client, read);
}
