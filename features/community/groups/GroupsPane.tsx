/*
 * Scrolls a community's header and groups in a side pane, and lays a folded copy of the header
 * over the top while useFoldingHeader reports folded. The full header's switch fills the switcher
 * state, which keeps SwitchCommunity mounted until it is closed. A chosen group goes through show,
 * either to onOpenGroup or to the router.
 */
import { useGlobalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Group } from '@/contract/group';
import { useWideKind } from '@/kit/layout/windowKind';
import { pageX } from '@/kit/theme/sizes';
import type { Spot } from '@/shell/covers/CoverSwitch';
import { toHref } from '@/shell/toHref';
import { webListWidth } from '@/shell/wide/shellWidths';

import { CommunityHeader } from '../header/CommunityHeader';
import { PinnedBar } from '../header/PinnedBar';
import { useFoldingHeader } from '../header/useFoldingHeader';
import { SwitchCommunity } from '../switcher/SwitchCommunity';
import { usePageCommunity } from '../usePageCommunity';
import { CommunityGroupList } from './CommunityGroupList';
import { groupHref } from './groupHref';

interface GroupsPaneProps {
  communityId: string;
  /** In place of opening the group's own page. */
  onOpenGroup?: (groupId: string) => void;
}

/** A community's groups as the list beside one of its pages. */
export function GroupsPane({ communityId, onOpenGroup }: GroupsPaneProps) {
  const router = useRouter();
  const { width } = useWindowDimensions();
  const isWeb = useWideKind() === 'web';
  // The chosen group belongs to the route beside this pane, so the global params are read. A param
  // can also be an array or missing, and then no group is marked.
  const { groupId } = useGlobalSearchParams();
  // Until info is there both headers are left out, while the list can already show.
  const { info } = usePageCommunity(communityId);
  const { folded, onScroll } = useFoldingHeader();
  // Null means closed, while { at: null } means open with no spot to hang from. That is why the
  // spot is wrapped in an object.
  const [switcher, setSwitcher] = useState<{ at: Spot | null } | null>(null);
  const back = () => router.navigate(toHref(`/(app)/community/${communityId}`));
  // onOpenGroup takes the id alone; buy is used only when the router opens the group's page.
  function show(group: Group, buy: boolean) {
    if (onOpenGroup) onOpenGroup(group.id);
    else router.push(groupHref(communityId, group.id, buy));
  }
  return (
    <View style={[styles.pane, isWeb && { width: webListWidth(width) }]}>
      <ScrollView onScroll={onScroll} scrollEventThrottle={16} contentContainerStyle={styles.content}>
        {info ? (
          <CommunityHeader folded={false} info={info} onBack={back} onSwitch={(at) => setSwitcher({ at })} />
        ) : null}
        <CommunityGroupList
          flat
          communityId={communityId}
          selectedId={typeof groupId === 'string' ? groupId : null}
          onShow={show}
        />
      </ScrollView>
      {switcher ? (
        <SwitchCommunity
          open
          dropdown
          inPlace={false}
          currentId={communityId}
          anchor={switcher.at}
          onClose={() => setSwitcher(null)}
        />
      ) : null}
      {folded && info ? (
        <PinnedBar top={0}>
          <CommunityHeader folded info={info} compactSub={info.creator.name} onBack={back} />
        </PinnedBar>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { flex: 1, maxWidth: '100%' },
  content: { padding: pageX, paddingTop: 6, gap: 14 },
});
