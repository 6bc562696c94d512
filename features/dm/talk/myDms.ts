import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { DmPage } from '@/contract/directMessage';
import type { ChatOf, MyMessages } from '@/features/posts/writing/wordsAway';

const mineIn = ({ messages }: DmPage) => messages.filter(({ fromMe }) => fromMe);

/** What I have said in a direct chat, of late; `read` reads it past the cache. */
export const myDms = (
  client: QueryClient,
  key: QueryKey,
  read: () => Promise<DmPage>,
  chat?: ChatOf,
): MyMessages => ({
  chat,
  known() {
    const page = client.getQueryData<DmPage>(key);
    return page && mineIn(page);
  },
  read: async () => mineIn(await read()),
});
