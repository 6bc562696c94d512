import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { SectionHead } from '@/kit/page/SectionHead';

import type { CommunitiesWithGroups } from './CommunitiesWithGroups';
import { CreatorPostRow } from './CreatorPostRow';
import { type CreatorPost, creatorPosts } from './creatorPosts';
import { RowsCard } from './RowsCard';

const MOST = 3;

export const CreatorPostRows = ({ posts }: { posts: readonly CreatorPost[] }) => (
  <RowsCard>
    {posts.map(({ group, ...post }) => (
      <CreatorPostRow key={group.id} groupId={group.id} {...post} />
    ))}
  </RowsCard>
);

export function FromYourCreators({ list, byId }: CommunitiesWithGroups) {
  const { homeChats, final1121Home } = useStrings();
  const router = useWarmRouter();
  const posts = creatorPosts(list, byId);
  if (!posts.length) return null;
  return (
    <View>
      <SectionHead
        title={homeChats.newPostsTitle}
        count={posts.length}
        action={final1121Home.seeAll}
        onAction={() => router.push('/(app)/creator-posts')}
      />
      <CreatorPostRows posts={posts.slice(0, MOST)} />
    </View>
  );
}
