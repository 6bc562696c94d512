/*
 * Applies one realtime event to the cached comment list of a single post. The result tells the
 * caller whether the event belonged to these comments: new and deleted ones are matched by their
 * parent, edits and reactions by whether the comment is in the cached list.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { GroupMessage } from '@/contract/groupMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { appendItem, findItem, patchItem, removeItem } from '@/core/cache/listEdits';
import { asMine } from './applyGroupEvent';
import { bumpReaction, changeQuotes, dropQuotes } from './postEdits';
import { commentsKey } from '@/core/queries/keys';
import { isTempId } from './tempMessageId';

/** Brings the cached comments of a post up to date; false when the event is about something else. */
export function applyCommentEvent(
  client: QueryClient,
  postId: string,
  event: RealtimeEvent,
  mine: string | null | undefined,
): boolean {
  const key = commentsKey(postId);
  switch (event.type) {
    case 'message.created': {
      if (event.message.parentId !== postId) return false;
      const comment = asMine(event.message, mine);
      // My own comment may already be listed under a temporary id while it is being sent. The
      // first such row with the same text is removed before the real one is appended, or the
      // comment would show twice.
      const twin =
        comment.author.isMe &&
        client.getQueryData(key)?.find(({ id, body }) => isTempId(id) && body === comment.body);
      if (twin) removeItem(client, key, twin.id);
      appendItem(client, key, comment);
      return true;
    }
    case 'message.updated': {
      const { id, body, editedAt, payload, moderationStatus } = event.message;
      if (!findItem(client, key, id)) return false;
      changeQuotes(client, key, event.message);
      patchItem<GroupMessage>(client, key, id, { body, editedAt, payload, moderationStatus });
      return true;
    }
    case 'message.deleted':
      if (event.parentId !== postId) return false;
      removeItem(client, key, event.messageId);
      dropQuotes(client, key, event.messageId);
      return true;
    case 'reaction.changed':
      if (!findItem(client, key, event.messageId)) return false;
      // My own reaction is left out of the count but still reported as handled. While my
      // membership is not known, every reaction is counted.
      if (!mine || event.membershipId !== mine) {
        patchItem<GroupMessage>(client, key, event.messageId, (row) =>
          bumpReaction(row, event.emoji, event.added),
        );
      }
      return true;
    default:
      return false;
  }
}
