import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LinkItemNote } from '@/auth/join/LinkItemNote';
import { MemberQuestionCard } from '@/auth/question/MemberQuestionCard';
import { lazyPart } from '@/core/boot/lazyPart';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { ChatList } from '@/features/chats/ChatList';
import type { MyChat } from '@/features/chats/myChats';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { PaneContext, usePane } from '@/kit/layout/panes';
import { useWideKind } from '@/kit/layout/windowKind';
import { useStatusInset } from '@/kit/layout/statusInset';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { coverOf, logoOf } from '@/shell/communities/communityLook';
import { SwitcherSheet } from '@/shell/communities/CommunitySwitcher';
import { CoverGlow } from '@/shell/covers/coverFades';
import { ConvCommunityHeader } from '@/shell/covers/ConvCommunityHeader';
import { SuspendedRow } from '@/shell/rows/SuspendedRow';
import { TabScroll } from '@/shell/tabPage/TabScroll';

const CommunityPlaces = lazyPart(async () => (await import('./places/CommunityPlaces')).CommunityPlaces);

/** Where the cover of the header ends, below the status bar. */
const COVER_END = 170;

interface CommunityPageProps {
  community: MyCommunity;
  chats: readonly MyChat[];
  /** The groups are still on their way. */
  loading: boolean;
  /** There are others to switch to. */
  switches: boolean;
  open?: string | null;
  onOpen?: (chat: MyChat) => void;
  onRefresh: () => void;
  /** For a page that lies over the tabs. */
  onBack?: () => void;
}

/** One community: its face, what is said in its groups, and what it offers. */
export function CommunityPage(props: CommunityPageProps) {
  const { community, chats, loading, switches, open, onOpen, onRefresh, onBack } = props;
  const { home, shell, group } = useStrings();
  const [isSwitching, setSwitching] = useState(false);
  const { name, niche, theme, creatorName, memberCount, memberCountHidden } = community;
  const pane = usePane();
  // A column that does not reach the window's edges shows its cover as a pane does.
  const inPane = useWideKind() !== 'phone';
  const coverEnd = COVER_END + useStatusInset();
  const about = [creatorName, memberCountHidden ? null : home.members(memberCount)];
  const client = useQueryClient();
  function refresh() {
    onRefresh();
    void client.invalidateQueries({ queryKey: ['communities', community.id] }, { cancelRefetch: false });
  }
  return (
    <TabScroll bleed onRefresh={refresh}>
      {inPane ? null : <CoverGlow top={coverEnd} />}
      <PaneContext.Provider value={inPane ? (pane ?? 'lcol') : pane}>
        <ConvCommunityHeader
          info={{ name, niche, theme, logoUri: logoOf(community), coverUri: coverOf(community) }}
          creator={about.filter(Boolean).join(' · ')}
          onBack={onBack}
          onSwitch={switches ? () => setSwitching(true) : undefined}
        />
      </PaneContext.Provider>
      <View style={{ paddingHorizontal: 16, paddingTop: 12 }}>
        {community.communityStatus === 'suspended' ? (
          <Card kind="list">
            <SuspendedRow community={community} />
          </Card>
        ) : (
          <>
            <View style={styles.notes}>
              <LinkItemNote communityId={community.id} />
              {community.role === 'member' ? (
                <MemberQuestionCard flush communityId={community.id} niche={niche} />
              ) : null}
            </View>
            <SectionLabel first text={shell.tabPages.groups} />
            {chats.length ? <ChatList chats={chats} open={open} onOpen={onOpen} /> : null}
            {loading ? (
              <Card kind="list">
                <SkeletonRows count={4} />
              </Card>
            ) : null}
            {!chats.length && !loading ? (
              <EmptyState
                kitIcon="chats"
                title={group.emptyGroupTitle}
                body={group.emptyGroupBody(creatorName)}
              />
            ) : null}
            {loading ? null : <CommunityPlaces key={community.id} community={community} />}
          </>
        )}
      </View>
      <SwitcherSheet open={isSwitching} onClose={() => setSwitching(false)} />
    </TabScroll>
  );
}

const styles = StyleSheet.create({ notes: { gap: 12, marginBottom: 12 } });
