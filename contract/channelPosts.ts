import type { GroupMessage } from './groupMessage';

/** Posts of all channels that I am in, newest first. */
export interface ChannelPostsPage {
  posts: { communityId: string; groupId: string; post: GroupMessage }[];
  nextBefore?: string | null;
  nextBeforeId?: string | null;
}

export interface ChannelPostEndpoints {
  '/v1/me/groups/channel-posts': {
    get: { query: { limit?: number; before?: string; beforeId?: string }; answer: ChannelPostsPage };
  };
}
