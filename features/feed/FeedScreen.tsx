/*
 * Lists posts from the user's communities in one endless column. The infinite query supplies pages
 * of entries that carry ids only for their community and channel, and draw looks those up in the
 * user's communities and their groups. While there are no posts, the head also holds the loading,
 * error or empty state; once there are some, the foot either loads on or says that the feed has
 * ended.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGroupsOf } from '@/core/communities/useGroupsOf';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { feedPostsQuery } from '@/core/queries/channelPosts';
import { PHOTOS_MAX } from '@/features/posts/card/PostPhotos';
import { EmptyState } from '@/kit/states/EmptyState';
import { useOneColumn, useWideShell } from '@/kit/layout/windowKind';
import { List, type ListHandle } from '@/kit/list/List';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { TabTop } from '@/kit/top/TabTop';
import { pageX } from '@/kit/theme/sizes';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { useFindCommunities } from '@/shell/tabPage/EmptyNote';
import { PostsReelsSwitch } from '@/shell/tabPage/PostsReelsSwitch';
import { WIDE_TOP } from '@/shell/tabPage/TabScroll';
import { useTabTop } from '@/shell/tabPage/useTabTop';

import { FeedPost } from './FeedPost';

/** What my creators posted in their channels, the newest first. */
export function FeedScreen() {
  const strings = useStrings();
  const { tabs, tabPages } = strings.shell;
  const { all } = useMyCommunities();
  // Groups come back keyed by community id, which lets draw find a channel's name without a query
  // of its own in each row.
  const { byId } = useGroupsOf(all.map(({ id }) => id));
  const feed = useInfiniteQuery(feedPostsQuery());
  // The entry style pads both sides by pageX inside this width, so the cap adds it twice to leave
  // PHOTOS_MAX for the card.
  const column = [useOneColumn(), { maxWidth: PHOTOS_MAX + 2 * pageX }, styles.entry];
  const wide = useWideShell();
  const { bottom } = useSafeAreaInsets();
  const ref = useTabTop<ListHandle>();
  const find = useFindCommunities();
  useHoldAppHue(true);

  // Before the first page arrives this is an empty list, which is what brings up the state in the
  // head and keeps the end note away.
  const posts = feed.data?.pages.flatMap((page) => page.posts) ?? [];
  // Refetching an infinite query loads the pages held so far again, not just the first. Its
  // promise does not reject by default, so dropping it with void leaves no unhandled error; the
  // query itself carries the failure.
  const retry = () => void feed.refetch();
  return (
    <List
      ref={ref}
      rows={posts}
      keyOf={({ post }) => post.id}
      scrollBar={false}
      rowStyle={column}
      contentStyle={{ paddingTop: wide ? WIDE_TOP : 0, paddingBottom: bottom + 12 }}
      onRefresh={retry}
      onNearEnd={() => loadNextPage(feed)}
      foot={
        posts.length > 0 && !feed.hasNextPage ? (
          <Text variant="rowSub" tone="meta" style={styles.end}>
            {strings.feed.end}
          </Text>
        ) : (
          <NextPageFoot query={feed} />
        )
      }
      head={
        <>
          <TabTop title={tabs.feed} right={<PostsReelsSwitch />} />
          {posts.length ? null : (
            <View style={styles.state}>
              <ListState
                query={feed}
                skeleton={<SkeletonList variant="message" count={3} />}
                empty={
                  <EmptyState
                    kitIcon="feed"
                    title={tabPages.feedEmpty}
                    {...(!all.length && { action: strings.shell.five.find, onAction: find })}
                  />
                }
              />
            </View>
          )}
        </>
      }
      draw={({ communityId, groupId, post }) => {
        // The feed and the list of communities load separately, so a post can be here before its
        // community is known. Its row then stays blank until a later render finds it.
        const community = all.find(({ id }) => id === communityId);
        if (!community) return null;
        // Until the groups have loaded, or when the channel is not among them, the community's
        // name stands in for the channel's.
        const channel = byId[communityId]?.find(({ id }) => id === groupId)?.name ?? community.name;
        return <FeedPost community={community} channel={channel} groupId={groupId} post={post} />;
      }}
    />
  );
}

/** Between the title and each post. */
const GAP = 14;

const styles = StyleSheet.create({
  entry: { paddingHorizontal: pageX, paddingBottom: GAP },
  state: { paddingTop: GAP },
  end: { textAlign: 'center', paddingVertical: 12 },
});
