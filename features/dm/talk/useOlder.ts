import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import type { DmPage } from '@/contract/directMessage';
import { editAnswer } from '@/core/cache/listEdits';
import { useMutation } from '@/core/writes/useMutation';

/** Gives the function that puts the page before the oldest message under a chat's key. */
export function useOlder(key: QueryKey, fetchBefore: (messageId: string) => Promise<DmPage>) {
  const client = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: fetchBefore,
    onSuccess: ({ messages, hasOlder }, before) =>
      editAnswer<DmPage>(client, key, (chat) =>
        chat.messages.at(-1)?.id === before
          ? { ...chat, messages: [...chat.messages, ...messages], hasOlder }
          : chat,
      ),
  });
  return () => {
    const chat = client.getQueryData<DmPage>(key);
    const oldest = chat?.messages.at(-1);
    if (chat?.hasOlder && oldest && !isPending) mutate(oldest.id);
  };
}
