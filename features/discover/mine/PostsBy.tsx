import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { PostResults } from './PostResults';
import { type MineSearchAuthor, useMineSearch } from './useMineSearch';

/** What one member posted, in place of the results. */
export function PostsBy({ author, onLeave }: { author: MineSearchAuthor; onLeave: () => void }) {
  const words = useStrings().mineSearch;
  const query = useMineSearch('', 'posts', undefined, author);
  const posts = query.data?.posts ?? [];
  return (
    <View>
      <PostResults
        first
        posts={posts}
        term=""
        label={words.postsBy(author.name)}
        action={words.allResults}
        onAction={onLeave}
      />
      {posts.length ? null : (
        <ListState query={query} empty={<EmptyState kitIcon="chat" title={words.noPostsBy(author.name)} />} />
      )}
    </View>
  );
}
