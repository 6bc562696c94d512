import type { QueryClient } from '@tanstack/react-query';
import type { UnreadCounts } from '@/contract/community';
import { patchItem } from '@/core/cache/listEdits';
import { myCommunitiesKey } from '@/core/queries/keys';

interface Entry {
  id: string;
  unread?: UnreadCounts;
}

const NOTHING: UnreadCounts = { dm: 0, inbox: 0, posts: 0 };

/** Moves one of the unread counts that my list of communities shows. */
export function bumpCommunityUnread(
  client: QueryClient,
  communityId: string,
  kind: keyof UnreadCounts,
  by: number,
) {
  patchItem<Entry>(client, myCommunitiesKey, communityId, (entry) => {
    const unread = { ...NOTHING, ...entry.unread };
    return { ...entry, unread: { ...unread, [kind]: Math.max(0, unread[kind] + by) } };
  });
}
