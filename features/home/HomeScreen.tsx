import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUnreached } from '@/core/api/isUnreached';
import { useUnreadAlerts } from '@/core/communities/useUnreadAlerts';
import { useStrings } from '@/core/locale/useStrings';
import { useMyChats } from '@/features/chats/useMyChats';
import { Card } from '@/kit/Card';
import { EmptyState } from '@/kit/EmptyState';
import { TopButton } from '@/kit/TopButton';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { goToTab } from '@/shell/goToTab';
import { SuspendedRow } from '@/shell/rows/SuspendedRow';
import { EmptyNote } from '@/shell/tabPage/EmptyNote';
import { TabScroll } from '@/shell/tabPage/TabScroll';
import { WordmarkBar } from '@/shell/tabPage/WordmarkBar';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { usePageColumns } from '@/shell/wide/wideWindow';

import { CommunityBlock } from './CommunityBlock';
import { Greeting } from './Greeting';
import { HomeSkeleton } from './HomeSkeleton';

/** Shares blocks out over columns, the first ones on top. */
const Columns = ({ count, children }: { count: number; children: readonly ReactNode[] }) => (
  <View style={styles.columns}>
    {Array.from({ length: count }, (_, column) => (
      <View key={column} style={styles.column}>
        {children.filter((__, at) => at % count === column)}
      </View>
    ))}
  </View>
);

/** My communities, the liveliest first, each with the groups where something was said last. */
export function HomeScreen() {
  const { shell, tabs } = useStrings();
  const { chats, communities, isPending, error, retry } = useMyChats();
  const alerts = useUnreadAlerts();
  const columns = usePageColumns('home');
  useHoldAppHue(true);

  const newest = chats.map(({ community }) => community);
  const blocks = [...new Set([...newest, ...communities])].map((community) =>
    community.communityStatus === 'suspended' ? (
      <Card kind="list" key={community.id}>
        <SuspendedRow community={community} />
      </Card>
    ) : (
      <CommunityBlock
        key={community.id}
        community={community}
        chats={chats.filter((chat) => chat.community === community)}
      />
    ),
  );
  return (
    <TabScroll maxWidth={columns > 1 ? 1080 : undefined} onRefresh={retry}>
      <View style={styles.bar}>
        <WordmarkBar
          right={
            <TopButton
              kitIcon="bell"
              label={tabs.activity}
              badge={alerts}
              onPress={() => goToTab(PLACE_HREF.activity)}
            />
          }
        />
      </View>
      <Greeting />
      {isPending ? <HomeSkeleton /> : null}
      {error ? <EmptyState onRetry={retry} offline={isUnreached(error)} /> : null}
      {!isPending && !error && !communities.length ? (
        <EmptyNote title={shell.five.communityEmptyTitle} body={shell.five.communityEmptyBody} />
      ) : null}
      {isPending ? null : <Columns count={columns}>{blocks}</Columns>}
    </TabScroll>
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: -16 },
  columns: { flexDirection: 'row', gap: 16, alignItems: 'flex-start' },
  column: { flex: 1, minWidth: 0, gap: 16 },
});
