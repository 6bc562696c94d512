import type { QueryClient } from '@tanstack/react-query';
import type { DmMessage, InboxThreadItem } from '@/contract/directMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { appendItem, editAnswer, patchItem } from '@/core/cache/listEdits';
import { momentNow } from '@/core/clock/platformTime';
import {
  inboxListKey,
  inboxThreadKey,
  myCommunitiesKey,
  paidWaitingKey,
  repliesWaitingKey,
  todayInsightsKey,
} from '@/core/queries/keys';
import { bumpCommunityUnread } from './communityUnread';
import { attachmentPreview } from './lastMessagePreview';
import { editMessages, readAgain, withAnswer, withChange, withMessage } from './dmRecords';

/** What an inbox row says of a thread's newest message. */
export const lastOf = (
  { body, attachments, kind, createdAt, autoReply }: DmMessage,
  fromCreator: boolean,
) => ({
  lastMessageAt: createdAt,
  lastMessage: { body: body || attachmentPreview(attachments), kind, fromCreator, createdAt },
  // A greeting that went out by itself is no answer.
  ...(!autoReply && { waiting: !fromCreator }),
});

/** Home stays mounted, and would go on offering a reply to a question that has one. */
const readQuestionsAgain = (client: QueryClient, communityId: string) =>
  readAgain(
    client,
    paidWaitingKey(communityId),
    repliesWaitingKey(communityId),
    todayInsightsKey(communityId),
  );

export function addInboxMessage(
  client: QueryClient,
  communityId: string,
  threadId: string,
  message: DmMessage,
) {
  editMessages(client, inboxThreadKey(communityId, threadId), (messages) => withMessage(messages, message));
}

/** The creator's reply answers the paid question that was open, or the one that they chose. */
export function applyInboxReply(
  client: QueryClient,
  communityId: string,
  threadId: string,
  message: DmMessage,
  chosenId?: string,
) {
  editAnswer(client, inboxThreadKey(communityId, threadId), (thread) => {
    const messages = withMessage(thread.messages, message);
    const open = thread.openPriorityMessageId;
    const asked = chosenId ?? open;
    if (!asked) return { ...thread, messages };
    const answered = withChange(messages, asked, (row) => ({
      ...row,
      repliedAt: row.repliedAt ?? message.createdAt,
    }));
    return { ...thread, messages: answered, openPriorityMessageId: asked === open ? null : open };
  });
  patchItem<InboxThreadItem>(client, inboxListKey(communityId), threadId, ({ openPriority, ...row }) => ({
    ...row,
    unread: false,
    openPriority: chosenId && chosenId !== openPriority?.messageId ? openPriority : null,
    ...lastOf(message, true),
  }));
  readQuestionsAgain(client, communityId);
}

export function settleInboxReply(
  client: QueryClient,
  communityId: string,
  threadId: string,
  tempId: string,
  message: DmMessage,
) {
  editMessages(client, inboxThreadKey(communityId, threadId), (messages) =>
    withAnswer(messages, tempId, { ...message, fromMe: true }),
  );
}

/** Before a chat opens: one further down than the list was read could not be marked as read there. */
export const keepInboxRow = (client: QueryClient, row: InboxThreadItem) =>
  appendItem(client, inboxListKey(row.communityId), row, { at: 'end' });

export function markInboxThreadRead(client: QueryClient, communityId: string, threadId: string) {
  let wasUnread = false;
  patchItem<InboxThreadItem>(client, inboxListKey(communityId), threadId, (row) => {
    wasUnread = row.unread;
    return row.unread ? { ...row, unread: false } : row;
  });
  if (wasUnread) bumpCommunityUnread(client, communityId, 'inbox', -1);
}

/** The creator gave the credits of a paid question back. */
export function applyRefund(client: QueryClient, communityId: string, threadId: string, messageId: string) {
  const refundedAt = momentNow();
  editAnswer(client, inboxThreadKey(communityId, threadId), (thread) => ({
    ...thread,
    openPriorityMessageId: thread.openPriorityMessageId === messageId ? null : thread.openPriorityMessageId,
    messages: withChange(thread.messages, messageId, (row) => ({ ...row, refundedAt })),
  }));
  patchItem<InboxThreadItem>(client, inboxListKey(communityId), threadId, (row) =>
    row.openPriority?.messageId === messageId ? { ...row, openPriority: null } : row,
  );
  readQuestionsAgain(client, communityId);
}

/** A thread of the creator's inbox is new or has changed. */
export function applyInboxThreadEvent(client: QueryClient, event: RealtimeEvent) {
  if (event.type !== 'inbox.thread') return;
  const { communityId } = event;
  const row = { ...event.thread, communityId };
  const key = inboxListKey(communityId);
  const isIt = ({ id }: InboxThreadItem) => id === row.id;
  const listed = client.getQueryData<InboxThreadItem[]>(key);
  const known = listed?.find(isIt);
  const change = listed ? Number(row.unread) - Number(known?.unread ?? false) : 0;
  const put = () =>
    editAnswer<InboxThreadItem[]>(client, key, (rows) =>
      rows.some(isIt) ? rows.map((old) => (isIt(old) ? { ...old, ...row } : old)) : [row, ...rows],
    );
  put();
  // An answer that is on its way may have been written before.
  repeatAfterReads(client.getQueryCache(), key, put);
  // Down, too: what was read on another phone waits for nobody here.
  if (change) bumpCommunityUnread(client, communityId, 'inbox', change);
  // Further down than the list was read, it may have been counted before.
  if (row.unread && !known) readAgain(client, myCommunitiesKey);
  readQuestionsAgain(client, communityId);
}
