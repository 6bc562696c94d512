import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { DmMessage, InboxThreadItem } from '@/contract/directMessage';
import { findItem } from '@/core/cache/listEdits';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { fetchInboxThread, inboxThreadQuery } from '@/core/queries/directChats';
import { memberNameOf } from '@/core/queries/inbox';
import { inboxListKey, inboxThreadKey } from '@/core/queries/keys';
import { applyDmEvent } from '@/core/realtime/applyDmEvent';
import { channels } from '@/core/realtime/channels';
import { readAgain } from '@/core/realtime/dmRecords';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useChannel } from '@/core/realtime/useChannel';
import { useReadOnJoin } from '@/core/realtime/useReadOnJoin';
import { useAuth } from '@/core/session/useAuth';
import type { DmContent } from '@/features/dm/talk/sendingDm';
import { useOlder } from '@/features/dm/talk/useOlder';
import { useReadInSight } from '@/features/dm/talk/useReadInSight';
import { useTyping } from '@/features/dm/talk/useTyping';
import { showToast } from '@/kit/dialogs/showToast';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { threadCalls } from './threadCalls';

/** A paid question that waits for its answer. */
export const isOpen = ({ kind, fromMe, deleted, repliedAt, refundedAt }: DmMessage) =>
  kind === 'priority' && !fromMe && !deleted && !repliedAt && !refundedAt;

/** One member's thread, kept live while it is shown. */
export function useThread(communityId: string, threadId: string) {
  const client = useQueryClient();
  const { common, inbox } = useStrings();
  const myId = useAuth(({ session }) => session?.account.id);
  const key = inboxThreadKey(communityId, threadId);
  const query = useQuery({ ...inboxThreadQuery(communityId, threadId), refetchInterval: useFallbackPoll() });
  const calls = threadCalls(client, communityId, threadId);
  const channel = channels.dm(threadId);

  useChannel(channel, (event) => {
    applyDmEvent(client, communityId, threadId, event, myId);
    // Only the server says which paid question is the open one now.
    const isAsked = event.type === 'dm.message' && event.message.kind === 'priority';
    const isClosed =
      event.type === 'dm.updated' && (event.patch.repliedAt || event.patch.refundedAt || event.patch.deleted);
    // Who had left writes again.
    const isBack = event.type === 'dm.message' && query.data?.whyNot;
    if (isAsked || isClosed || isBack) readAgain(client, key);
  });
  useReadOnJoin(channel, query.isFetching, () => void query.refetch());
  useReadInSight(query, calls.markRead);
  const readOlder = useOlder(key, (before) => fetchInboxThread(communityId, threadId, before));

  const thread = query.data;
  const { typing, signal } = useTyping(channel, myId, calls.announceTyping);
  const member =
    thread?.member ?? findItem<InboxThreadItem>(client, inboxListKey(communityId), threadId)?.member;
  const name = member ? memberNameOf({ member }) : '';
  const first = firstName(name) || name;
  const [choice, choose] = useState<string>();
  const waiting = thread?.messages.filter(isOpen) ?? [];
  const chosen = thread?.messages.find(({ id }) => id === choice);
  // What is added to its answer is none to another question, until a new one comes.
  const holds = chosen && !waiting.some(({ createdAt }) => createdAt > (chosen.repliedAt ?? '~'));
  const chosenId = holds ? chosen.id : undefined;
  const question = waiting.find(({ id }) => id === (chosenId ?? thread?.openPriorityMessageId));
  const reply = (content: DmContent, model?: string) => calls.reply(content, model, chosenId);
  const askRefund = ({ id, creditsSpent }: DmMessage) =>
    confirmAction({
      title: inbox.refundAsk,
      message: inbox.refundBody(first, creditsSpent),
      confirmLabel: inbox.refundShort,
      cancelLabel: common.cancel,
      onConfirm: () =>
        void calls.refund(id).then(
          () => showToast(inbox.refundDone(first)),
          (error: Error) => showToast(error, { tone: 'failed' }),
        ),
    });
  const photo = publicAssetUrl(member?.avatarKey);
  return { query, calls, reply, typing, signal, readOlder, name, first, photo, question, choose, askRefund };
}
