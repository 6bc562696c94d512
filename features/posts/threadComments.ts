import type { GroupMessage } from '@/contract/groupMessage';

export type Comment = Pick<GroupMessage, 'id' | 'replyToId' | 'replyTo' | 'createdAt'>;

const byAge = (a: Comment, b: Comment) =>
  a.createdAt < b.createdAt ? -1 : Number(a.createdAt > b.createdAt);

function groupsOf<C extends Comment>(replies: readonly C[]) {
  const groups = new Map<string, C[]>();
  for (const reply of replies) {
    const group = groups.get(reply.replyToId!) ?? [];
    groups.set(reply.replyToId!, [...group, reply]);
  }
  return groups;
}

/**
 * Comments as they are drawn: each followed by its replies, oldest first. Replies to a comment that is gone stay
 * together where the first of them stood.
 */
export function threadComments<C extends Comment>(comments: readonly C[], all: readonly C[] = comments): C[] {
  const tops = new Set(comments.map(({ id }) => id));
  const isReply = ({ replyToId }: C) => Boolean(replyToId && tops.has(replyToId));
  const replies = groupsOf(all.filter(isReply));
  const orphans = groupsOf(
    comments.filter((comment) => comment.replyToId && !isReply(comment) && comment.replyTo?.deleted),
  );
  return comments.flatMap((comment) => {
    if (isReply(comment)) return [];
    const left = comment.replyToId ? orphans.get(comment.replyToId) : undefined;
    if (left?.includes(comment)) return left[0] === comment ? left.toSorted(byAge) : [];
    return [comment, ...(replies.get(comment.id) ?? []).toSorted(byAge)];
  });
}
