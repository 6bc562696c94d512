import type { Group } from '@/contract/group';
import { byText } from '@/core/format/byText';

type Groups = readonly Group[] | null | undefined;

/** The groups that are open to me, the one with the newest message first. Staff see all of them. */
export const liveGroups = (groups: Groups, includeNotJoined = false): Group[] =>
  (groups ?? [])
    .filter(({ archivedAt, membership }) => !archivedAt && (includeNotJoined || membership === 'active'))
    .toSorted((a, b) => byText(b.lastMessageAt ?? '', a.lastMessageAt ?? ''));

/** The group whose newest message can be shown, and how much is unread in all of them. */
export function latestOf(groups: Groups, includeNotJoined = false) {
  const live = liveGroups(groups, includeNotJoined);
  return {
    top: live.find(({ lastMessagePreview }) => lastMessagePreview) ?? null,
    unread: live.reduce((sum, { unreadCount }) => sum + (unreadCount ?? 0), 0),
  };
}
