import type { DmMessage } from '@/contract/directMessage';
import { threadsOf } from '../direct/dmThreads';
import { publishedPosts } from '../world/posts';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredThread } from '../world/StoredThread';

export const lastAsked = ({ messages, memberId }: StoredThread) =>
  messages.findLast(({ senderAccountId, deleted }) => senderAccountId === memberId && !deleted);

export const sentencesOf = (text: string) => text.split(/(?<=[.!?।])\s+|\n+/).filter(Boolean);

const isByHand = ({ body, autoReply, autoSent, kind }: DmMessage) =>
  Boolean(body) && !autoReply && !autoSent && kind !== 'brand';

/** What the team has answered members, newest first, each with its member and the message that it followed. */
export const repliesOf = (community: StoredCommunity) =>
  threadsOf(community)
    .flatMap(({ messages, memberId }) =>
      messages.flatMap((reply, at) => {
        if (reply.senderAccountId === memberId || !isByHand(reply)) return [];
        const before = messages.slice(0, at).findLast(({ autoReply, autoSent }) => !autoReply && !autoSent);
        const asked = before?.senderAccountId === memberId ? before : undefined;
        return [{ text: reply.body!, at: reply.createdAt, asked, memberId }];
      }),
    )
    .toSorted((a, b) => b.at.localeCompare(a.at));

const wordsOf = (text: string) => new Set(text.toLowerCase().match(/[\p{L}\p{M}]{5,}/gu));

/** Those that share at least two longer words with a question, the closest first. */
export function closestTo<T>(question: string, all: T[], textOf: (one: T) => string) {
  const asked = wordsOf(question);
  return all
    .map((one) => ({ one, shared: [...wordsOf(textOf(one))].filter((word) => asked.has(word)).length }))
    .filter(({ shared }) => shared >= 2)
    .toSorted((a, b) => b.shared - a.shared)
    .map(({ one }) => one);
}

/** Sentences of the creator's posts in channels that fit a question. */
export function announcedFor({ groups, creatorId }: StoredCommunity, question: string) {
  const lines = groups
    .filter(({ type }) => type === 'broadcast')
    .flatMap((group) => publishedPosts(group).toReversed())
    .filter(({ authorId }) => authorId === creatorId)
    .flatMap(({ body }) => sentencesOf(body ?? ''));
  return closestTo(question, [...new Set(lines)], (line) => line);
}
