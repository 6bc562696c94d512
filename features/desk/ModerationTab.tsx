import { type ReactNode, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useReadStudioAgain } from '@/features/studio/home/useReadStudioAgain';
import { ManageToolList } from '@/features/studio/tools/ManageToolList';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { isHueKey } from '@/kit/theme/hues';
import { useShellHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { CommunityRow } from './CommunityRow';
import {
  ManageSafe11Header as ModerationHeader,
  ManageSafe11Purpose as WhoYouWorkFor,
} from './designs/ManageSafe11';
import { ModerationQueue } from './ModerationQueue';

/** The desk of whoever only moderates, and the other tools that they have. */
export function ModerationTab() {
  const {
    manageTab: { held },
    shell,
  } = useStrings();
  const { all, query } = useMyCommunities();
  const chosen = useCurrentCommunity(({ id }) => id);
  const { refresh, refreshing } = useReadStudioAgain();
  const page = useRef<ViewInstance>(null);
  const work = all.filter(({ role }) => role !== 'member');
  // The current community may be one where the person is only a member.
  const community = work.find(({ id }) => id === chosen) ?? work[0];
  useShellHue(isHueKey(community?.theme) ? community.theme : null);
  if (!community)
    return (
      <TabScroll>
        <ModerationHeader />
        {query.isSuccess ? <EmptyState kitIcon="shield" title={shell.tabPages.studioEmpty} /> : null}
        {query.isError ? <ReadFailed error={query.error} onRetry={query.refetch} /> : null}
      </TabScroll>
    );
  const frame = (lanes: ReactNode, onRules?: () => void) => (
    <TabScroll contentRef={page} onRefresh={() => refresh(community.id)} refreshing={refreshing}>
      <ModerationHeader onHeaderSliders={onRules} />
      <CommunityRow community={community} others={work.filter((each) => each !== community)} />
      {community.role === 'creator' ? null : (
        <WhoYouWorkFor purpose={held.workFor(firstName(community.creatorName), community.name)} />
      )}
      {lanes}
      <View style={{ marginTop: 26 }}>
        <ManageToolList community={community} page={page} />
      </View>
    </TabScroll>
  );
  return <ModerationQueue key={community.id} communityId={community.id} frame={frame} />;
}
