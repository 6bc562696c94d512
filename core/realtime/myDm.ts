import type { QueryClient } from '@tanstack/react-query';
import type { DmMessage } from '@/contract/directMessage';
import { editAnswer } from '@/core/cache/listEdits';
import { dmKey, myDmThreadsKey } from '@/core/queries/keys';
import { bumpCommunityUnread } from './communityUnread';
import { editMessages, readAgain, withAnswer, withMessage } from './dmRecords';

/** The member's message on its way to the creator. */
export function addMyDmMessage(client: QueryClient, communityId: string, message: DmMessage) {
  editMessages(client, dmKey(communityId), (messages) => withMessage(messages, message));
  readAgain(client, myDmThreadsKey);
}

/** The member's message has arrived: credits and free messages follow the answer. */
export function settleMyDmMessage(
  client: QueryClient,
  communityId: string,
  tempId: string,
  { creditsLeft, ...stored }: DmMessage & { creditsLeft: number },
) {
  editAnswer(client, dmKey(communityId), (chat) => ({
    ...chat,
    messages: withAnswer(chat.messages, tempId, { ...stored, fromMe: true }),
    threadId: chat.threadId ?? stored.threadId,
    credits: creditsLeft,
    freeLeftToday:
      chat.freeLeftToday !== null && stored.kind === 'free'
        ? Math.max(0, chat.freeLeftToday - 1)
        : chat.freeLeftToday,
  }));
}

/** The member has the chat in sight. */
export function markMyDmRead(client: QueryClient, communityId: string) {
  editAnswer(client, myDmThreadsKey, (threads) =>
    threads.map((thread) => (thread.community.id === communityId ? { ...thread, unreadCount: 0 } : thread)),
  );
  bumpCommunityUnread(client, communityId, 'dm', -Infinity);
}
