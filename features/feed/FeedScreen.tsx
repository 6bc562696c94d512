import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useInfiniteQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ChannelPostsPage } from '@/contract/channelPosts';
import { isUnreached } from '@/core/api/isUnreached';
import { useGroupsOf } from '@/core/communities/useGroupsOf';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { channelPostsQuery } from '@/core/queries/channelPosts';
import { PHOTOS_MAX } from '@/features/chat/look/PostPhotos';
import { EmptyState } from '@/kit/states/EmptyState';
import { useOneColumn, useWideShell } from '@/kit/layout/windowKind';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { TabTop } from '@/kit/top/TabTop';
import { pageX } from '@/kit/theme/sizes';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { WIDE_TOP } from '@/shell/tabPage/TabScroll';
import { useTabTop } from '@/shell/tabPage/useTabTop';

import { FeedPost } from './FeedPost';

type Entry = ChannelPostsPage['posts'][number];

/** What my creators posted in their channels, the newest first. */
export function FeedScreen() {
  const { tabs, tabPages } = useStrings().shell;
  const { all } = useMyCommunities();
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  const feed = useInfiniteQuery(channelPostsQuery());
  const column = [useOneColumn(), { maxWidth: PHOTOS_MAX + 2 * pageX }, styles.entry];
  const wide = useWideShell();
  const { bottom } = useSafeAreaInsets();
  const ref = useTabTop<FlashListRef<Entry>>();
  useHoldAppHue(true);

  const posts = feed.data?.pages.flatMap((page) => page.posts) ?? [];
  const retry = () => void feed.refetch();
  return (
    <FlashList
      ref={ref}
      data={posts}
      keyExtractor={({ post }) => post.id}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: wide ? WIDE_TOP : 0, paddingBottom: bottom + 12 }}
      onRefresh={retry}
      refreshing={false}
      onEndReachedThreshold={1}
      onEndReached={() => {
        if (feed.hasNextPage && !feed.isFetchingNextPage) void feed.fetchNextPage();
      }}
      ListHeaderComponent={
        <View style={column}>
          <TabTop title={tabs.feed} />
          {feed.isPending ? <SkeletonList variant="message" count={3} /> : null}
          {feed.isError && !posts.length ? (
            <EmptyState onRetry={retry} offline={isUnreached(feed.error)} />
          ) : null}
          {feed.isSuccess && !posts.length ? (
            <EmptyState kitIcon="feed" title={tabPages.feedEmpty} body={tabPages.feedEmptyBody} />
          ) : null}
        </View>
      }
      renderItem={({ item: { communityId, groupId, post } }) => {
        const community = all.find(({ id }) => id === communityId);
        if (!community) return null;
        const channel = byId[communityId]?.find(({ id }) => id === groupId)?.name ?? community.name;
        return (
          <View style={column}>
            <FeedPost community={community} channel={channel} groupId={groupId} post={post} />
          </View>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ entry: { paddingHorizontal: pageX, paddingBottom: 14 } });
