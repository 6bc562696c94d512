import type { QueryClient } from '@tanstack/react-query';

import type { DmMessage, InboxReply, InboxThreadItem } from '@/contract/directMessage';
import { answerOf, doneWith } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, findItem, patchItem } from '@/core/cache/listEdits';
import { fetchInboxThread } from '@/core/queries/directChats';
import { inboxListKey, inboxThreadKey, myCommunitiesKey } from '@/core/queries/keys';
import { dropDmMessage, markDmDeleted, readAgain, withChange } from '@/core/realtime/dmRecords';
import { applyInboxReply, applyRefund, markInboxThreadRead, settleInboxReply } from '@/core/realtime/inbox';
import type { Removal } from '@/features/dm/talk/DmMessageSheets';
import { sendDm } from '@/features/dm/talk/sendDm';
import { type DmContent, sendOf, sendingDm } from '@/features/dm/talk/sendingDm';

/** What the creator does in one member's thread. Each call brings the cache up to date, or throws. */
export function threadCalls(client: QueryClient, communityId: string, threadId: string) {
  const key = inboxThreadKey(communityId, threadId);
  const listKey = inboxListKey(communityId);
  const path = { communityId, threadId };

  /** Takes back what a reply that never arrived has closed; without a network no read would. */
  function reopen({ createdAt }: DmMessage, listed: InboxThreadItem | undefined) {
    editAnswer(client, key, (thread) => {
      const question = thread.messages.find(({ repliedAt }) => repliedAt === createdAt);
      if (!question) return thread;
      const messages = withChange(thread.messages, question.id, (row) => ({ ...row, repliedAt: null }));
      return { ...thread, messages, openPriorityMessageId: thread.openPriorityMessageId ?? question.id };
    });
    if (listed)
      patchItem<InboxThreadItem>(client, listKey, threadId, (row) =>
        row.lastMessageAt === createdAt ? listed : row,
      );
    readAgain(client, listKey);
  }

  return {
    async reply(content: DmContent, fromDraftModel?: string, questionId?: string) {
      const send = sendOf(client.getQueryData(key)?.brandEnquiry ? 'brand' : 'free', content);
      const row = sendingDm(send, { threadId, draftedByModel: fromDraftModel ?? null });
      const listed = findItem<InboxThreadItem>(client, listKey, threadId);
      try {
        await sendDm(client, key, row, {
          show: () => applyInboxReply(client, communityId, threadId, row, questionId),
          post: () =>
            postReply(path, {
              body: send.body || undefined,
              attachments: send.attachments,
              fromDraftModel,
              questionId,
              clientKey: row.id,
            }),
          settle: (stored) => settleInboxReply(client, communityId, threadId, row.id, stored),
          read: () => fetchInboxThread(communityId, threadId),
        });
      } catch (error) {
        reopen(row, listed);
        throw error;
      }
    },

    async refund(messageId: string) {
      await answerOf(
        api.POST(`${THREAD}/messages/{messageId}/refund`, {
          params: { path: { ...path, messageId } },
          body: { reason: 'Refunded by the creator' },
        }),
      ).finally(() => readAgain(client, key));
      applyRefund(client, communityId, threadId, messageId);
    },

    async remove({ messageId, mode }: Removal) {
      const params = { path: { ...path, messageId } };
      await doneWith(
        mode === 'me'
          ? api.POST(`${THREAD}/messages/{messageId}/hide`, { params })
          : api.DELETE(`${THREAD}/messages/{messageId}`, { params }),
      );
      if (mode === 'me') dropDmMessage(client, communityId, threadId, messageId);
      else markDmDeleted(client, communityId, threadId, messageId);
      return { messageId, mode };
    },

    async markRead() {
      await answerOf(api.POST(`${THREAD}/read`, { params: { path } }));
      markInboxThreadRead(client, communityId, threadId);
      // The row may be in no list, or its news came before this answer: then nothing has lowered the count.
      readAgain(client, myCommunitiesKey);
    },

    announceTyping: () => answerOf(api.POST(`${THREAD}/typing`, { params: { path } })),
  };
}

export const THREAD = '/v1/communities/{communityId}/inbox/threads/{threadId}';

export interface ThreadPath {
  communityId: string;
  threadId: string;
}

export const postReply = (path: ThreadPath, body: InboxReply) =>
  answerOf(api.POST(`${THREAD}/messages`, { params: { path }, body }));
