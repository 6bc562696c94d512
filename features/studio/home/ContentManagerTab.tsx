/*
 * Lays out the studio for a content manager: header, whose manager they are, today's state with
 * the role card above it, and the tools. One record feeds the three designed parts, while the live
 * needs and tools come from their own components. The wish in the props goes to the tool target,
 * which also supplies the header's search action. Pulling down reads the studio again for this
 * community.
 */
import { useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { NotAwaited } from '@/core/paint/NotAwaited';
import { isHueKey } from '@/kit/theme/hues';
import { logoOf } from '@/shell/communities/communityLook';
import { useShellHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';
import { usePageColumns } from '@/shell/wide/wideWindow';

import {
  Manage06Card as YourRole,
  Manage06Header as ManageHeader,
  Manage06Purpose as WhoseManager,
  type Manage06Record as ManagerRecord,
} from '../designs/Manage06';
import { ManageToolList } from '../tools/ManageToolList';
import { type StudioWish, useToolTarget } from '../useToolTarget';
import { CommunitySwitch } from './CommunitySwitch';
import { Today } from './Today';
import { useReadStudioAgain } from './useReadStudioAgain';

/**
 * The widest the page grows, in force only from two columns on.
 */
const WIDE = 1080;

interface ContentManagerTabProps extends StudioWish {
  community: MyCommunity;
  creatorName: string;
  creatorAvatar?: string | null;
}

/** The studio of somebody who manages the content of another person's community. */
export function ContentManagerTab(props: ContentManagerTabProps) {
  const { community, creatorName, creatorAvatar, ...wish } = props;
  const home = useStrings().manageTab.home;
  // Shared by the scroll page, which sets it as its content, and the tool list, which receives it
  // together with the target.
  const page = useRef<ViewInstance>(null);
  const columns = usePageColumns('manage');
  const { run } = useRunCommunities();
  const { target, openSearch } = useToolTarget(wish);
  const { refresh, refreshing } = useReadStudioAgain();
  // A theme that is not a known hue key counts as none. The hook is called either way, as hooks
  // must run on every render.
  useShellHue(isHueKey(community.theme) ? community.theme : null);
  // Compared by id, so the current community drops out even if this list holds another object for
  // it.
  const others = run.filter(({ id }) => id !== community.id);
  // All three designed parts take this one record, so every field of its type has to be filled,
  // even those for needs and tools, which this page draws through other components further down.
  // The date of joining is formatted only where the community has one.
  const record: ManagerRecord = {
    onHeaderSearch: openSearch,
    purposePart: community.name,
    imageAstroCreator: creatorAvatar,
    imageAstroLogo: logoOf(community),
    h: home.addedYou(creatorName),
    mPart1: community.staffSince ? shortDate(community.staffSince) : '',
    mPart2: community.name,
    needsYouTitle: '',
    needsYou: [],
    yourToolsTitle: '',
    yourTools: [],
  };
  return (
    <TabScroll
      contentRef={page}
      maxWidth={columns > 1 ? WIDE : undefined}
      onRefresh={() => refresh(community.id)}
      refreshing={refreshing}
    >
      <ManageHeader {...record} />
      <WhoseManager {...record} />
      <Today
        key={community.id}
        community={community}
        columns={columns}
        head={
          <>
            <YourRole {...record} />
            {others.length > 0 ? <CommunitySwitch community={community} others={others} /> : null}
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
