import type { GroupMessage } from '@/contract/groupMessage';

/** A comment of mine that is on its way, or was not sent. */
export interface PendingComment extends GroupMessage {
  /** The comments with the same words that I had written before; null while they were not known. */
  before: readonly string[] | null;
  /** It got no answer: it may have arrived all the same. */
  inDoubt?: boolean;
}

export const alikeIn = (stored: readonly GroupMessage[], body: string | null) =>
  stored.filter((comment) => comment.author.isMe && comment.body === body).map(({ id }) => id);

/**
 * All comments, newest first. One that was stored while its answer is still on the way shows once, under the key
 * that it had from the start.
 */
export function withPending(
  stored: readonly GroupMessage[],
  pending: readonly PendingComment[],
): GroupMessage[] {
  const keys = new Map<string, string>();
  const waiting = pending.toReversed().filter((row) => {
    const { before } = row;
    const copy = before && alikeIn(stored, row.body).findLast((id) => !before.includes(id) && !keys.has(id));
    if (copy) keys.set(copy, row.id);
    return !copy;
  });
  const known = stored.map((comment) =>
    keys.has(comment.id) ? { ...comment, clientKey: keys.get(comment.id) } : comment,
  );
  return [...waiting.toReversed(), ...known];
}

/** Replies are one level deep: an answer to a reply stands with that reply, under the same comment. */
export function repliesAtTop(comments: readonly GroupMessage[]): GroupMessage[] {
  const byId = new Map(comments.map((comment) => [comment.id, comment]));
  const parentOf = ({ replyToId }: GroupMessage) => (replyToId ? byId.get(replyToId) : undefined);
  const isReply = (comment: GroupMessage) => Boolean(parentOf(comment) ?? comment.replyTo?.deleted);
  return comments.map((comment) => {
    let reply = comment;
    const seen = new Set([comment]);
    for (let up = parentOf(comment); up && isReply(up) && !seen.has(up); up = parentOf(up)) {
      seen.add(up);
      reply = up;
    }
    return reply === comment
      ? comment
      : { ...comment, replyToId: reply.replyToId, replyTo: reply.replyTo ?? null };
  });
}
