import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { DmPage } from '@/contract/directMessage';
import type { MyMessages } from '@/features/posts/writing/wordsAway';

const mineIn = ({ messages }: DmPage) => messages.filter(({ fromMe }) => fromMe);

/** What I have said in a direct chat, of late; `read` reads it past the cache. */
export const myDms = (client: QueryClient, key: QueryKey, read: () => Promise<DmPage>): MyMessages => ({
  known() {
    const chat = client.getQueryData<DmPage>(key);
    return chat && mineIn(chat);
  },
  read: async () => mineIn(await read()),
});
