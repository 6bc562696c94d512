import { useStrings } from '@/core/locale/useStrings';
import { useMyChats } from '@/features/chats/useMyChats';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubPage } from '@/shell/SubPage';

import { creatorPosts } from './creatorPosts';
import { CreatorPostRows } from './FromYourCreators';

export function CreatorPostsPage() {
  const { homeChats, final1121Home: words } = useStrings();
  const { communities, byId, isPending, error, retry } = useMyChats();
  const posts = creatorPosts(communities, byId);
  return (
    <SubPage title={homeChats.newPostsTitle}>
      {posts.length ? (
        <CreatorPostRows posts={posts} />
      ) : (
        <ListState
          query={{ data: isPending || error ? undefined : posts, error, refetch: retry }}
          empty={<EmptyState kitIcon="feed" title={words.noCreatorPosts} body={words.noCreatorPostsBody} />}
        />
      )}
    </SubPage>
  );
}
