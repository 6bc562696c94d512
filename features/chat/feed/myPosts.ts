import type { QueryClient } from '@tanstack/react-query';

import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';
import { fetchFeedPage } from '@/core/queries/groupFeed';
import { feedKey } from '@/core/queries/keys';
import { CLOCK_SLACK_MS, type MyMessages } from '@/features/posts/writing/wordsAway';

const mineIn = ({ messages, scheduled = [] }: GroupFeedPage) =>
  [...messages, ...scheduled].filter(({ author }) => author.isMe);

const MOST_PAGES = 10;

/** What I have said in a group, of late. */
export const myPosts = (client: QueryClient, communityId: string, groupId: string): MyMessages => ({
  chat: { communityId, groupId },
  known() {
    const newest = client.getQueryData(feedKey(groupId))?.pages[0];
    return newest && mineIn(newest);
  },
  async read(since = Infinity) {
    const mine: GroupMessage[] = [];
    let before: string | undefined;
    for (let pages = 0; pages < MOST_PAGES; pages += 1) {
      const page = await fetchFeedPage(communityId, groupId, before);
      mine.push(...mineIn(page));
      const oldest = Date.parse(page.messages.at(-1)?.publishedAt ?? '');
      if (!page.nextBefore || !(oldest > since - CLOCK_SLACK_MS)) break;
      before = page.nextBefore;
    }
    return mine;
  },
});
