/*
 * Applies one event of a direct chat to the caches of both sides: the member's own chat and the
 * creator's inbox with its thread list. A new message is added to the open chats and then summed
 * up in the thread's row; an update edits or deletes the message on both sides.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { DmMessage, InboxThreadItem, OpenPriority } from '@/contract/directMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { patchItem } from '@/core/cache/listEdits';
import { dmKey, inboxListKey, inboxThreadKey } from '@/core/queries/keys';
import { editBothSides, markDmDeleted, withChange } from './dmRecords';
import { addInboxMessage, lastOf } from './inbox';
import { addMyDmMessage } from './myDm';

const PAISE_PER_CREDIT = 100;

/** A paid question as the inbox shows it. What a credit is worth is learnt from the member's last one. */
function openedBy(message: DmMessage, before: OpenPriority | null): OpenPriority {
  const { id, creditsSpent, replyWindowEndsAt } = message;
  // If the last question cost 4500 paise for 50 credits, a credit is worth 90, so a new one of 20
  // credits shows 1800. With no earlier price, or one of zero credits, the fixed rate applies and
  // 20 credits show 2000.
  const worth =
    before?.paidPaise !== undefined && before.creditsSpent > 0
      ? Math.round(before.paidPaise / before.creditsSpent)
      : PAISE_PER_CREDIT;
  return { messageId: id, creditsSpent, paidPaise: creditsSpent * worth, replyWindowEndsAt };
}

/** Brings both sides of a direct chat up to date with one event of its channel. */
export function applyDmEvent(
  client: QueryClient,
  communityId: string,
  threadId: string,
  event: RealtimeEvent,
  myAccountId: string | null | undefined,
) {
  if (event.type === 'dm.message') {
    const { senderAccountId } = event.message;
    const memberId = client.getQueryData(inboxThreadKey(communityId, threadId))?.memberAccountId;
    // Seen from the inbox, whoever is not the member writes for the creator, so a colleague's
    // answer counts as ours too. Only while the thread is not cached does the signed-in account
    // decide.
    const fromMe = memberId ? senderAccountId !== memberId : senderAccountId === myAccountId;
    const message = { ...event.message, fromMe };
    const add = () => {
      // Who answers for the creator may have an own chat with them, too.
      if ((client.getQueryData(dmKey(communityId))?.threadId || threadId) === threadId)
        addMyDmMessage(client, communityId, { ...message, fromMe: senderAccountId === myAccountId });
      addInboxMessage(client, communityId, threadId, message);
    };
    add();
    // The same edit is handed over for both keys, so that a read begun before this message does
    // not leave it out again.
    for (const key of [dmKey(communityId), inboxThreadKey(communityId, threadId)]) {
      repeatAfterReads(client.getQueryCache(), key, add);
    }
    // A paid question is priced only when its id is new to the row; the same event again keeps the
    // stored price instead of working it out from itself.
    patchItem<InboxThreadItem>(client, inboxListKey(communityId), threadId, (row) => ({
      ...row,
      ...lastOf(message, fromMe),
      openPriority:
        message.kind === 'priority' && !fromMe && row.openPriority?.messageId !== message.id
          ? openedBy(message, row.openPriority)
          : row.openPriority,
    }));
  } else if (event.type === 'dm.updated') {
    const { messageId, patch } = event;
    // A deletion takes precedence: other fields in the same patch are not applied.
    if (patch.deleted) markDmDeleted(client, communityId, threadId, messageId);
    else {
      editBothSides(client, communityId, threadId, (messages) =>
        withChange(messages, messageId, (row) => ({ ...row, ...patch })),
      );
    }
  }
}
