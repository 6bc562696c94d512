import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMine } from '@/core/communities/useMine';
import { PaneContext, usePane } from '@/kit/layout/panes';
import { ONE_COLUMN_MAX, useWideShell } from '@/kit/layout/windowKind';
import { useTheme } from '@/kit/theme/useTheme';
import { TopSafeArea } from '@/shell/TopSafeArea';
import { COMMUNITY_PANE_WIDTH } from '@/shell/wide/shellWidths';
import { InCommunityPane, useTwoColumns } from '@/shell/wide/wideWindow';

const CommunityPage = lazyPart(
  async () => (await import('@/features/community/CommunityPage')).CommunityPage,
);

interface WideGroupViewProps {
  communityId: string;
  groupId: string;
  /** Known before my communities are. */
  community?: Partial<Pick<MyCommunity, 'name' | 'avatarKey' | 'niche' | 'creatorName'>>;
  children: ReactNode;
}

/**
 * A page of a group with its community beside it, where the window has room. The page stands at the same place in
 * the tree at every width: turning the phone keeps what is typed.
 */
export function WideGroupView({ communityId, groupId, community, children }: WideGroupViewProps) {
  const { c } = useTheme();
  const { width } = useWindowDimensions();
  const inShell = useWideShell();
  const wide = useTwoColumns();
  const around = usePane();
  const mine = useMine(communityId);
  return (
    <TopSafeArea style={styles.fill} off={!wide}>
      {inShell ? (
        <Stack.Screen options={{ title: mine?.name ?? community?.name ?? '', headerShown: false }} />
      ) : null}
      <View style={wide ? styles.row : styles.fill}>
        {wide ? (
          <View style={[styles.pane, { width: Math.min(COMMUNITY_PANE_WIDTH, Math.round(width * 0.45)) }]}>
            <InCommunityPane.Provider value>
              <PaneContext.Provider value="list">
                {mine ? (
                  <CommunityPage key={communityId} id={communityId} inTab selectedGroupId={groupId} />
                ) : null}
              </PaneContext.Provider>
            </InCommunityPane.Provider>
          </View>
        ) : null}
        <View
          style={wide ? [styles.chat, { backgroundColor: c.sheet }] : inShell ? styles.column : styles.fill}
        >
          <PaneContext.Provider value={wide ? 'main' : around}>{children}</PaneContext.Provider>
        </View>
      </View>
    </TopSafeArea>
  );
}

/** The chat by itself in a window that is wider than a phone. */
export const OneColumn = ({ children }: { children: ReactNode }) => (
  <View style={useWideShell() ? styles.column : styles.fill}>{children}</View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { flex: 1, width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center' },
  row: { flex: 1, flexDirection: 'row' },
  pane: { flexShrink: 0 },
  chat: {
    flex: 1,
    minWidth: 0,
    margin: 16,
    borderRadius: 24,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
});
