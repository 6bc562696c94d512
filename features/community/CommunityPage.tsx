import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { use, useEffect, useState } from 'react';
import { RefreshControl, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LinkItemNote } from '@/auth/join/LinkItemNote';
import type { CommunitySummary } from '@/contract/community';
import type { Group } from '@/contract/group';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { communityKey, myCommunitiesKey } from '@/core/queries/keys';
import { usePull } from '@/features/market/shop/usePull';
import { TopButton } from '@/kit/buttons/TopButton';
import { useStatusInset } from '@/kit/layout/statusInset';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { usePageName } from '@/kit/top/usePageName';
import { TabTop } from '@/kit/top/TabTop';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import { PageSkeleton } from '@/shell/skeletons/PageSkeleton';
import { TabScroll } from '@/shell/tabPage/TabScroll';
import { useTabTop } from '@/shell/tabPage/useTabTop';
import { usePaneBack } from '@/shell/usePaneBack';
import { InCommunityPane } from '@/shell/wide/wideWindow';

import { groupHref } from './groups/groupHref';
import type { HeaderInfo } from './header/HeaderInfo';
import { Block } from './page/Block';
import { ChatsSection } from './page/ChatsSection';
import { JoinFirst } from './page/JoinFirst';
import { LateLowerBlocks } from './page/LateLowerBlocks';
import { CompactHeader, PageHeader } from './page/PageHeader';
import { CHATS, createSectionSpy } from './page/sectionSpy';
import { usePageActions } from './page/usePageActions';
import { usePageCommunity } from './usePageCommunity';

interface CommunityPageProps {
  id: string;
  /** It is the community tab or stands beside a chat: there is no way back, and switching happens in place. */
  inTab?: boolean;
  /** The group that is open beside the page. */
  selectedGroupId?: string;
  /** The section at which it opens. */
  section?: string;
}

/** A community's home: its chats first, then all that it offers, in one scroll. */
export function CommunityPage(props: CommunityPageProps) {
  const { community, info, role, record } = usePageCommunity(props.id);
  const back = usePaneBack();
  const { common } = useStrings();
  if (community && info) return <Page {...props} community={community} info={info} role={role} />;
  if (!record.error) return <PageSkeleton />;
  return (
    <TabScroll>
      <TabTop
        title=""
        right={props.inTab ? null : <TopButton kitIcon="x" label={common.back} onPress={back} />}
      />
      <ReadFailed error={record.error} onRetry={() => void record.refetch()} />
    </TabScroll>
  );
}

interface PageProps extends CommunityPageProps {
  community: CommunitySummary;
  info: HeaderInfo;
  role: CommunityRole | null;
}

function Page({ id, inTab = false, selectedGroupId, section = CHATS, community, info, role }: PageProps) {
  const { c } = useTheme();
  usePageName(community.name);
  const router = useRouter();
  const back = usePaneBack();
  const client = useQueryClient();
  const statusInset = useStatusInset();
  const top = use(InCommunityPane) ? 0 : statusInset;
  const { bottom } = useSafeAreaInsets();
  const scroll = useTabTop<ScrollViewInstance>();
  const [spy] = useState(() => createSectionSpy(top));
  const creator = role === 'creator';
  const suspended = community.communityStatus === 'suspended';
  const { actions, compactActions, overlays, openSwitcher, openAbout, openCreator } = usePageActions({
    community,
    creator,
    inTab,
    spy,
  });
  const pull = usePull(
    ...[communityKey(id), myCommunitiesKey, ['niche-widget', id], ['reels', 'feed', id]].map(
      (queryKey) => () => client.invalidateQueries({ queryKey }, { cancelRefetch: false }),
    ),
  );
  const { mine, isVisitor } = usePageCommunity(id);
  const unread = mine?.unread?.posts ?? 0;

  useEffect(() => {
    spy.attach(scroll.current);
    return spy.stop;
  }, [spy, scroll]);
  useEffect(() => {
    if (section !== CHATS) spy.jumpOnceMeasured(section);
  }, [spy, section]);
  useEffect(() => {
    if (suspended || isVisitor) spy.setBlocks([]);
  }, [spy, suspended, isVisitor]);

  function show(group: Group, buy: boolean) {
    const href = groupHref(id, group.id, buy);
    // A look at a price leads back to the chat that was open.
    if (selectedGroupId && !buy) router.replace(href);
    else router.push(href);
  }

  const header = {
    spy,
    info,
    unread: creator ? 0 : unread,
    onBack: inTab ? undefined : back,
    onSwitch: openSwitcher,
  };
  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
          spy.onScroll({ y: contentOffset.y, height: contentSize.height, view: layoutMeasurement.height })
        }
        onScrollBeginDrag={spy.letGo}
        onLayout={({ nativeEvent }) => spy.setSize({ view: nativeEvent.layout.height })}
        onContentSizeChange={(_, height) => spy.setSize({ height: Math.round(height) })}
        refreshControl={<RefreshControl {...pull} tintColor={c.primary} progressViewOffset={top} />}
        contentContainerStyle={{ paddingBottom: bottom + 24 }}
      >
        <View style={styles.column}>
          <Block spy={spy} name={CHATS} section>
            <View style={[styles.upper, { paddingTop: top + 6 }]}>
              <PageHeader {...header} actions={actions} onAbout={openAbout} onCreator={openCreator} />
              <SuspendedNotice communityId={id} />
              <LinkItemNote communityId={id} />
              {isVisitor ? (
                <JoinFirst community={community} />
              ) : (
                <ChatsSection
                  communityId={id}
                  niche={community.niche}
                  role={suspended ? null : role}
                  selectedId={selectedGroupId}
                  onShow={show}
                />
              )}
            </View>
          </Block>
          {!suspended && !isVisitor ? (
            <LateLowerBlocks
              spy={spy}
              community={community}
              role={role ?? 'member'}
              creatorPhoto={info.creator.photoUri ?? null}
            />
          ) : null}
        </View>
      </ScrollView>
      <CompactHeader {...header} top={top} actions={compactActions} />
      {overlays}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center', paddingHorizontal: pageX },
  upper: { gap: 14 },
});
