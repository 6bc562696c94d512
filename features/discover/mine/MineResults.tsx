import { View } from 'react-native';

import type { MineSearchResult } from '@/contract/mineSearch';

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
export const MineResults = ({
  found: { people, groups, posts },
  first,
  onPostsBy,
  ...shared
}: MineResultsProps) => (
  <View>
    <PeopleResults {...shared} first={first} people={people} onPostsBy={onPostsBy} />
    <GroupResults {...shared} first={first && !people.length} groups={groups} />
    <PostResults {...shared} first={first && !people.length && !groups.length} posts={posts} />
  </View>
);
