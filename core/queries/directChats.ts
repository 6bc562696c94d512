import { type QueryClient, type QueryKey, queryOptions } from '@tanstack/react-query';

import type { DmPage } from '@/contract/directMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useAuth } from '@/core/session/useAuth';

import { dmKey, inboxThreadKey } from './keys';

const limit = 50;

/** The member's chat with the creator; with `before`, what was said before that message. */
export async function fetchDm(communityId: string, before?: string) {
  const params = { path: { communityId }, query: { limit, before } };
  const chat = await answerOf(api.GET('/v1/communities/{communityId}/dm', { params }));
  const myId = useAuth.getState().session?.account.id;
  return {
    ...chat,
    messages: chat.messages.map((one) => ({ ...one, fromMe: one.senderAccountId === myId })),
  };
}

/** The same chat from the creator's side, where all that the team wrote is "mine". */
export async function fetchInboxThread(communityId: string, threadId: string, before?: string) {
  const params = { path: { communityId, threadId }, query: { limit, before } };
  const thread = await answerOf(
    api.GET('/v1/communities/{communityId}/inbox/threads/{threadId}', { params }),
  );
  const messages = thread.messages.map((one) => ({
    ...one,
    fromMe: one.senderAccountId !== thread.memberAccountId,
  }));
  return { ...thread, messages };
}

/** A refresh brings the newest page only: the older ones stay where they join it. */
function keepingOlder<Page extends DmPage>(client: QueryClient, key: QueryKey, fresh: Page): Page {
  const known = client.getQueryData<DmPage>(key);
  const joint = known?.messages.findIndex(({ id }) => id === fresh.messages.at(-1)?.id) ?? -1;
  if (!known || !fresh.hasOlder || joint < 0) return fresh;
  const messages = [...fresh.messages, ...known.messages.slice(joint + 1)];
  return { ...fresh, messages, hasOlder: known.hasOlder };
}

/** Only an open chat hears its channel, so a chat is read anew whenever it opens. */
const staleTime = 0;

export const dmQuery = (communityId: string) =>
  queryOptions({
    queryKey: dmKey(communityId),
    queryFn: async ({ client, queryKey }) => keepingOlder(client, queryKey, await fetchDm(communityId)),
    staleTime,
  });

export const inboxThreadQuery = (communityId: string, threadId: string) =>
  queryOptions({
    queryKey: inboxThreadKey(communityId, threadId),
    queryFn: async ({ client, queryKey }) =>
      keepingOlder(client, queryKey, await fetchInboxThread(communityId, threadId)),
    staleTime,
  });
