import { View } from 'react-native';

import type { MineSearchResult } from '@/contract/mineSearch';
import { useStrings } from '@/core/locale/useStrings';

import { GroupResults } from './GroupResults';
import { PeopleResults } from './PeopleResults';
import { PostResults } from './PostResults';
import type { MineSearchAuthor } from './useMineSearch';

interface MineResultsProps {
  found: MineSearchResult;
  term: string;
  first: boolean;
  showCommunity: boolean;
  onPostsBy: (author: MineSearchAuthor) => void;
}

/** The short lists first: posts may be many. */
export function MineResults({ found, first, onPostsBy, ...shared }: MineResultsProps) {
  const words = useStrings().mineSearch;
  const { people, groups, posts, hasMorePosts } = found;
  return (
    <View>
      <PeopleResults {...shared} first={first} people={people} onPostsBy={onPostsBy} />
      <GroupResults {...shared} first={first && !people.length} groups={groups} />
      <PostResults
        {...shared}
        first={first && !people.length && !groups.length}
        posts={posts}
        label={hasMorePosts ? words.newest(posts.length) : undefined}
      />
    </View>
  );
}
