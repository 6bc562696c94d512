/*
 * Finds the group of a community whose members posted the most pictures in the 24 hours before
 * `now`. It lists the groups, drops archived and quiet ones, reads the newest posts of the rest in
 * parallel through the query cache, counts those that match and returns the top group, or null
 * when no group has one.
 */
import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { fetchGroups } from '@/core/queries/groups';
import { newestPostsQuery } from '@/core/queries/newestPosts';

const WINDOW_MS = 86_400_000;

const isMembersPhoto = ({ author, parentId, kind, attachments }: GroupMessage) =>
  !author.isStaff && !parentId && (kind === 'photo' || attachments.some((file) => file.kind === 'image'));

/** The group in which members have posted the most photos in the last day. One that cannot be read counts none. */
export async function newMemberPhotos(client: QueryClient, communityId: string, now: number) {
  const isNew = (time: string | null) => time !== null && Date.parse(time) > now - WINDOW_MS;
  // A group whose last message is older than the window is dropped before its posts are fetched,
  // which saves a request.
  const lively = (await fetchGroups(communityId)).filter(
    (group) => !group.archivedAt && isNew(group.lastMessageAt),
  );
  const counts = await Promise.all(
    lively.map(async ({ id, name }) => {
      const page = await client.fetchQuery(newestPostsQuery(communityId, id, 100)).catch(() => null);
      const photos = page?.messages.filter(
        (post) => isMembersPhoto(post) && isNew(post.publishedAt ?? post.createdAt),
      );
      return { groupId: id, name, count: photos?.length ?? 0 };
    }),
  );
  // The sort is stable: of two groups with 3 photos each, the one that came first from fetchGroups
  // wins.
  return counts.filter(({ count }) => count > 0).toSorted((a, b) => b.count - a.count)[0] ?? null;
}
