import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';
import { isTempId } from '@/core/realtime/tempMessageId';

type Pages = readonly Pick<GroupFeedPage, 'messages' | 'pinned'>[] | undefined;

/** The messages of all pages, oldest first. */
export const oldestFirst = (pages: Pages): GroupMessage[] =>
  (pages ?? []).toReversed().flatMap(({ messages }) => messages.toReversed());

/** When the last of them was archived that has been by now; empty when none was. */
export function lastArchived(pages: Pages, now: number): string {
  const upTo = new Date(now).toISOString();
  let last = '';
  for (const { messages, pinned = [] } of pages ?? [])
    for (const posts of [messages, pinned])
      for (const { archiveAt } of posts)
        if (archiveAt && archiveAt <= upTo && archiveAt > last) last = archiveAt;
  return last;
}

/** The newest message that the server knows. */
export const newestSentId = (pages: Pages): string | undefined =>
  pages?.[0]?.messages.find(({ id }) => !isTempId(id))?.id;

/** The oldest unread message of a list that is in order; null when it lies further back than the list. */
export const firstUnreadId = (list: readonly GroupMessage[], unreadCount?: number): string | null =>
  unreadCount && unreadCount > 0 ? (list[list.length - unreadCount]?.id ?? null) : null;

const timeOf = ({ sending, publishedAt, createdAt }: GroupMessage) =>
  sending ? '~' : (publishedAt ?? createdAt);

/**
 * The order in which a chat is drawn. Messages arrive in another one now and then: what I send stays last until
 * the server has given it its time.
 */
export function inOrder(list: GroupMessage[]): GroupMessage[] {
  const times = list.map(timeOf);
  const sorted = times.every((time, at) => at === 0 || times[at - 1]! <= time);
  if (sorted) return list;
  const places = [...list.keys()].toSorted((a, b) =>
    times[a]! < times[b]! ? -1 : times[a]! > times[b]! ? 1 : a - b,
  );
  return places.map((at) => list[at]!);
}
