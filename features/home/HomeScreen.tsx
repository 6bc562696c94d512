import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useUnreadAlerts } from '@/core/communities/useUnreadAlerts';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { noteScreenPainted } from '@/core/paint/screenPaint';
import { type MyChat, unreadPosts } from '@/features/chats/myChats';
import { useMyChats } from '@/features/chats/useMyChats';
import { Card } from '@/kit/cards/Card';
import { useWideShell } from '@/kit/layout/windowKind';
import { TopButton } from '@/kit/buttons/TopButton';
import { useAfterPaintFrame } from '@/kit/useAfterPaintFrame';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { goToTab } from '@/shell/goToTab';
import { SuspendedRow } from '@/shell/rows/SuspendedRow';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';
import { TabScroll } from '@/shell/tabPage/TabScroll';
import { WordmarkBar } from '@/shell/tabPage/WordmarkBar';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { usePageColumns } from '@/shell/wide/wideWindow';

import { Columns } from '@/kit/layout/Columns';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { CommunityBlock, MOST_GROUPS } from './CommunityBlock';
import { DaySlot } from './DaySlot';
import { Greeting } from './Greeting';
import { HomeSkeleton } from './HomeSkeleton';
import { WelcomeBackNote } from './WelcomeBackNote';

const Suggestions = lazyPart(async () => (await import('./Suggestions')).Suggestions);
const loadDay = () => import('./day/homeDay');

/** The head of a block is as high as so many of its rows. */
const HEAD_ROWS = 2.5;

const loadPlanBlock = () => import('@/features/plan/notices/HomePlanBlock');

interface BlockProps {
  community: MyCommunity;
  chats: readonly MyChat[];
}

const Block = ({ community, chats }: BlockProps) =>
  community.communityStatus === 'suspended' ? (
    <Card kind="list">
      <SuspendedRow community={community} />
    </Card>
  ) : (
    <CommunityBlock community={community} chats={chats} />
  );

/** My communities, the liveliest first, each with the groups where something was said last. */
export function HomeScreen() {
  const { tabs } = useStrings();
  const { chats, communities, isPending, error, retry } = useMyChats();
  const client = useQueryClient();
  const alerts = useUnreadAlerts();
  const columns = usePageColumns('home');
  useHoldAppHue(true);

  const wide = useWideShell();
  useEffect(() => {
    if (!isPending) noteScreenPainted('home');
  }, [isPending]);

  const hasDay = !isPending && communities.length > 0;
  const day = useLoadedPart(useAfterPaintFrame() && hasDay, loadDay);
  const dayRows = useRef<ViewInstance>(null);

  const isCreator = communities.some(({ role }) => role === 'creator');
  const plan = useLoadedPart(isCreator && !isPending, loadPlanBlock);

  const newestFirst = new Set([...chats.map(({ community }) => community), ...communities]);
  const blocks = [...newestFirst].map((community) => {
    const own = chats.filter((chat) => chat.community === community);
    return {
      weight: HEAD_ROWS + Math.min(own.length, MOST_GROUPS + 1),
      element: <Block key={community.id} community={community} chats={own} />,
    };
  });
  const bell = (
    <TopButton
      kitIcon="bell"
      label={tabs.activity}
      badge={alerts}
      onPress={() => goToTab(PLACE_HREF.activity)}
    />
  );
  return (
    <TabScroll
      maxWidth={columns > 1 ? 1080 : undefined}
      onRefresh={() => void client.invalidateQueries({ type: 'active' })}
    >
      {wide ? null : (
        <View style={styles.bar}>
          <WordmarkBar right={bell} />
        </View>
      )}
      <Greeting unread={isPending || error ? null : unreadPosts(chats)} right={wide ? bell : null} />
      <WelcomeBackNote />
      {isPending || hasDay ? (
        <DaySlot>{day && hasDay ? <day.DayGlance rows={dayRows} /> : null}</DaySlot>
      ) : null}
      {isPending ? <HomeSkeleton /> : null}
      {error ? <ReadFailed error={error} onRetry={retry} /> : null}
      {!isPending && !error && !communities.length ? (
        <>
          <NoCommunities hasSuggestions />
          <Suggestions columns={columns} />
        </>
      ) : null}
      {isPending ? null : <Columns count={columns} blocks={blocks} />}
      {day && hasDay ? (
        <View ref={dayRows} collapsable={false}>
          <day.DayRows />
        </View>
      ) : null}
      {plan && isCreator ? <plan.HomePlanBlock /> : null}
    </TabScroll>
  );
}

const styles = StyleSheet.create({
  /** The name and the button stand where the page's own edges are. */
  bar: { marginLeft: -20, marginRight: -8 },
});
