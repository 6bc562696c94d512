import type { QueryClient } from '@tanstack/react-query';

import type { DmLane } from '@/contract/directMessage';
import { answerOf, doneWith } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { fetchDm } from '@/core/queries/directChats';
import { dmKey, myCommunitiesKey, myDmThreadsKey } from '@/core/queries/keys';
import { creditsQuery } from '@/core/queries/me';
import { dropDmMessage, markDmDeleted, readAgain } from '@/core/realtime/dmRecords';
import { addMyDmMessage, markMyDmRead, settleMyDmMessage } from '@/core/realtime/myDm';
import { sentFrom } from '@/features/payments/open/useOpenPayments';

import type { Removal } from '../talk/DmMessageSheets';
import { sendDm } from '../talk/sendDm';
import { type DmContent, type DmSend, sendingDm, sendOf } from '../talk/sendingDm';

/** `credits`: the price that its writer has seen. */
export const toSend = (content: DmContent, credits: number) => ({
  ...sendOf('priority', content),
  creditsSpent: credits,
});

/** What a member does in the chat with a creator. Each call brings the cache up to date, or throws. */
export function dmCalls(client: QueryClient, communityId: string) {
  const key = dmKey(communityId);
  const at = { params: { path: { communityId } } };
  return {
    async send(send: DmSend<DmLane>) {
      const { kind, body, attachments, creditsSpent: shownCredits } = send;
      const row = sendingDm(send, { threadId: client.getQueryData(key)?.threadId ?? '' });
      await sendDm(client, key, row, {
        show() {
          addMyDmMessage(client, communityId, row);
          // What is added to a paid question is free, also while that is on its way.
          if (kind === 'priority')
            editAnswer(client, key, (chat) => ({
              ...chat,
              settings: { ...chat.settings, freeEnabled: true },
            }));
        },
        post: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/dm/messages', {
              ...at,
              body: { kind, shownCredits, ...(body ? { body } : null), attachments, clientKey: row.id },
            }),
          ),
        settle: (answer) => settleMyDmMessage(client, communityId, row.id, answer),
        read: () => fetchDm(communityId),
      });
      sentFrom(`/community/${communityId}/dm`);
      readAgain(client, myDmThreadsKey);
      if (kind === 'priority') readAgain(client, key, creditsQuery().queryKey);
      // Only the server knows when the next free message is due.
      else if (client.getQueryData(key)?.freeLeftToday === 0) readAgain(client, key);
    },

    async remove({ messageId, mode }: Removal) {
      const params = { path: { communityId, messageId } };
      const threadId = client.getQueryData(key)?.threadId;
      if (mode === 'me') {
        await doneWith(api.POST('/v1/communities/{communityId}/dm/messages/{messageId}/hide', { params }));
        dropDmMessage(client, communityId, threadId, messageId);
      } else {
        await doneWith(api.DELETE('/v1/communities/{communityId}/dm/messages/{messageId}', { params }));
        markDmDeleted(client, communityId, threadId, messageId);
      }
    },

    async setBlocked(blocked: boolean) {
      const path = '/v1/communities/{communityId}/dm/block';
      await answerOf(blocked ? api.POST(path, at) : api.DELETE(path, at));
      editAnswer(client, key, (chat) => ({ ...chat, blocked }));
      readAgain(client, key);
    },

    async markRead() {
      await answerOf(api.POST('/v1/communities/{communityId}/dm/read', at));
      markMyDmRead(client, communityId);
      // A count that was asked for before the report would bring the mark back.
      for (const queryKey of [myCommunitiesKey, myDmThreadsKey])
        void client.invalidateQueries({ queryKey, fetchStatus: 'fetching' });
    },

    announceTyping: () => answerOf(api.POST('/v1/communities/{communityId}/dm/typing', at)),
  };
}

export type DmCalls = ReturnType<typeof dmCalls>;
