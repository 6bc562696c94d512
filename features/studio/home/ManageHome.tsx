/*
 * Puts the management page together for the community that is chosen now: the search button,
 * today's state with a suspension notice and the switch above it, and the tools. The chosen id
 * comes from shared state and is looked up in the communities passed in. Without any community,
 * only the title is left, with a retry if reading the list failed. Today and the tool list are
 * keyed by community, so a switch starts them afresh instead of carrying local state over.
 */
import { useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { NotAwaited } from '@/core/paint/NotAwaited';
import { TopButton } from '@/kit/buttons/TopButton';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { isHueKey } from '@/kit/theme/hues';
import { TabTop } from '@/kit/top/TabTop';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import { useShellHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';
import { usePageColumns } from '@/shell/wide/wideWindow';

import { ManageToolList } from '../tools/ManageToolList';
import { type StudioWish, useToolTarget } from '../useToolTarget';
import { CommunitySwitch } from './CommunitySwitch';
import { Today } from './Today';
import { useReadStudioAgain } from './useReadStudioAgain';

/**
 * Limits the page's width only when there is more than one column; a single column gets no limit
 * from here.
 */
const WIDE = 1080;

interface ManageHomeProps extends StudioWish {
  /** Those that the person can pick here. */
  communities: readonly MyCommunity[];
}

/** Where a community is run: how today goes, what waits, how its money moves, and every tool there is. */
export function ManageHome({ communities, ...wish }: ManageHomeProps) {
  const { creatorMenu, manageTab } = useStrings();
  const { query } = useMyCommunities();
  const chosen = useCurrentCommunity(({ id }) => id);
  const columns = usePageColumns('manage');
  const page = useRef<ViewInstance>(null);
  const { target, openSearch } = useToolTarget(wish);
  const { refresh, refreshing } = useReadStudioAgain();
  // The chosen id may belong to a community that is not in this list, or there may be none chosen;
  // then the first one stands in. With communities A and B and a chosen C, the page shows A. The
  // result is undefined only for an empty list.
  const community = communities.find(({ id }) => id === chosen) ?? communities[0];
  // Has to stay above the early return below: hooks must run in the same order whether or not a
  // community was found.
  useShellHue(isHueKey(community?.theme) ? community.theme : null);

  if (!community)
    return (
      <TabScroll>
        <TabTop title={manageTab.title} />
        {query.isError ? <ReadFailed error={query.error} onRetry={query.refetch} /> : null}
      </TabScroll>
    );
  // Comparing objects is enough here, since the community was taken from this very array.
  const others = communities.filter((each) => each !== community);
  return (
    <TabScroll
      contentRef={page}
      maxWidth={columns > 1 ? WIDE : undefined}
      onRefresh={() => refresh(community.id)}
      refreshing={refreshing}
    >
      <TabTop
        title={manageTab.title}
        right={<TopButton kitIcon="search" label={creatorMenu.find} onPress={openSearch} />}
      />
      <Today
        key={community.id}
        community={community}
        columns={columns}
        head={
          <>
            <SuspendedNotice communityId={community.id} />
            <CommunitySwitch community={community} others={others} />
          </>
        }
      />
      <View style={{ marginTop: 26 }}>
        <NotAwaited>
          <ManageToolList
            key={community.id}
            community={community}
            page={page}
            target={target}
            columns={columns}
          />
        </NotAwaited>
      </View>
    </TabScroll>
  );
}
