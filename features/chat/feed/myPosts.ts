import type { QueryClient } from '@tanstack/react-query';

import type { GroupFeedPage } from '@/contract/groupMessage';
import { fetchFeedPage } from '@/core/queries/groupFeed';
import { feedKey } from '@/core/queries/keys';
import type { MyMessages } from '@/features/posts/writing/wordsAway';

const mineIn = ({ messages, scheduled = [] }: GroupFeedPage) =>
  [...messages, ...scheduled].filter(({ author }) => author.isMe);

/** What I have said in a group, of late. */
export const myPosts = (client: QueryClient, communityId: string, groupId: string): MyMessages => ({
  known() {
    const newest = client.getQueryData(feedKey(groupId))?.pages[0];
    return newest && mineIn(newest);
  },
  read: async () => mineIn(await fetchFeedPage(communityId, groupId)),
});
