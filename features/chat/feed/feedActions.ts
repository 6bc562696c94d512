import type { QueryClient, QueryKey } from '@tanstack/react-query';

import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { holdEdit } from '@/core/cache/holdEdit';
import { appendItem, findItem, patchItem, removeItem } from '@/core/cache/listEdits';
import { feedKey } from '@/core/queries/keys';
import { applyVote, toggleReaction } from '@/core/realtime/feedRows';

const MESSAGE = '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}';

/**
 * What people do to the messages of a feed, or of the list under another key, such as a post's comments. Each
 * answers whether the server took it. A refused change is taken back from its own message alone, so that nothing
 * that came meanwhile is lost.
 */
export function feedActions(
  client: QueryClient,
  communityId: string,
  groupId: string,
  onFailed?: (error: Error) => void,
  key: QueryKey = feedKey(groupId),
) {
  const at = (messageId: string) => ({ params: { path: { communityId, groupId, messageId } } });
  const find = (messageId: string) => findItem<GroupMessage>(client, key, messageId);

  async function attempt(call: () => Promise<unknown>, edit: () => void, undo: () => void) {
    const release = holdEdit(client, key, edit);
    try {
      await call();
      release(true);
      return true;
    } catch (error) {
      release(false);
      undo();
      void client.invalidateQueries({ queryKey: key });
      onFailed?.(error as Error);
      return false;
    }
  }

  /** Adds my emoji, or takes it back. */
  function react(messageId: string, emoji: string) {
    const wanted = !find(messageId)?.myReactions.includes(emoji);
    const turn = (on: boolean) => () =>
      patchItem<GroupMessage>(client, key, messageId, (row) =>
        row.myReactions.includes(emoji) === on ? row : toggleReaction(row, emoji),
      );
    const call = () => answerOf(api.POST(`${MESSAGE}/reactions`, { ...at(messageId), body: { emoji } }));
    return attempt(call, turn(wanted), turn(!wanted));
  }

  function vote(messageId: string, optionIndex: number) {
    const poll = find(messageId)?.poll;
    return attempt(
      () => answerOf(api.POST(`${MESSAGE}/poll/vote`, { ...at(messageId), body: { optionIndex } })),
      () => patchItem<GroupMessage>(client, key, messageId, (row) => applyVote(row, optionIndex)),
      () => patchItem<GroupMessage>(client, key, messageId, { poll }),
    );
  }

  /** Also cancels a post that waits for its time. */
  function remove(messageId: string) {
    const row = find(messageId);
    const field = row?.publishedAt ? 'messages' : 'scheduled';
    return attempt(
      () => answerOf(api.DELETE(MESSAGE, at(messageId))),
      () => removeItem(client, key, messageId),
      () => row && appendItem(client, key, row, { field }),
    );
  }

  /** Shows after the answer; a post whose time is now goes out. */
  async function change(messageId: string, changes: MessageChanges) {
    try {
      const message = await answerOf(api.PATCH(MESSAGE, { ...at(messageId), body: changes }));
      if (message.publishedAt) removeItem(client, key, messageId, { field: 'scheduled' });
      const field = message.publishedAt ? 'messages' : 'scheduled';
      if (find(messageId)) patchItem<GroupMessage>(client, key, messageId, message);
      else appendItem(client, key, message, { field });
      return true;
    } catch (error) {
      onFailed?.(error as Error);
      return false;
    }
  }

  return { react, vote, remove, change };
}
