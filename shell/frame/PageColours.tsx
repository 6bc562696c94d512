import { useQuery } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { type ReactNode, useLayoutEffect, useState } from 'react';

import type { MyCommunitiesPayload } from '@/contract/community';
import type { Group } from '@/contract/group';
import { communityIdOf, useChosen } from '@/core/communities/useCurrent';
import { communityQuery } from '@/core/queries/community';
import { groupsQuery } from '@/core/queries/groups';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { type AccentKey, isAccentKey } from '@/kit/theme/accents';
import { DEFAULT_HUE, type HueKey, isHueKey } from '@/kit/theme/hues';
import { HueHold, PageWears } from '@/kit/theme/themeScopes';
import { useThemeStore } from '@/kit/theme/themeStore';

interface Colours {
  hue: HueKey;
  accent: AccentKey | null;
}

const coloursOf = (hue?: unknown, accent?: unknown): Colours => ({
  hue: isHueKey(hue) ? hue : DEFAULT_HUE,
  accent: isAccentKey(accent) ? accent : null,
});

const APP_COLOURS = coloursOf();

interface WornProps {
  /** Given by the address; what the page itself asks for counts only without them. */
  own?: Colours;
  /** Null: those that are there. */
  otherwise: Colours | null;
  children: ReactNode;
}

/** A page keeps its colours under another one, and gives them to all around it whenever it comes into view. */
function Worn({ own, otherwise, children }: WornProps) {
  const [asked, setAsked] = useState<Colours | null>(null);
  const [ask] = useState(() => (hue: unknown, accent: unknown) => setAsked(coloursOf(hue, accent)));
  const isInView = useIsFocused();
  const colours = own ?? asked ?? otherwise;
  const { hue, accent } = colours ?? {};
  useLayoutEffect(() => {
    const now = useThemeStore.getState();
    if (isInView && hue && (now.hue !== hue || now.accent !== accent)) now.setCommunity(hue, accent);
  }, [isInView, hue, accent]);
  return (
    <PageWears value={ask}>
      <HueHold value={colours}>{children}</HueHold>
    </PageWears>
  );
}

interface InCommunityProps {
  communityId: string;
  groupId: unknown;
  children: ReactNode;
}

/** Takes the hue of the community from my list, or from its record, and the accent of the group. */
function InCommunity({ communityId, groupId, children }: InCommunityProps) {
  const listed = ({ running = [], joined = [], staffing = [] }: MyCommunitiesPayload) =>
    [...running, ...joined, ...staffing].find(({ id }) => id === communityId)?.theme;
  const accentOf = (groups: Group[]) => groups.find(({ id }) => id === groupId)?.settings.theme;
  const mine = useQuery({ ...myCommunitiesQuery(), enabled: false, select: listed });
  const record = useQuery({
    ...communityQuery(communityId),
    staleTime: 60_000,
    enabled: mine.isSuccess && mine.data === undefined,
    select: ({ theme }) => theme,
  });
  const accent = useQuery({ ...groupsQuery(communityId), enabled: false, select: accentOf }).data;
  const hue = record.data === undefined ? mine.data : record.data;
  return (
    <Worn own={hue === undefined ? undefined : coloursOf(hue, accent)} otherwise={null}>
      {children}
    </Worn>
  );
}

/** Begins in the colours of the chosen community; the page says so when it belongs to another one. */
const InChosen = ({ children }: { children: ReactNode }) => (
  <Worn otherwise={coloursOf(useChosen().current?.theme)}>{children}</Worn>
);

/** Pages that belong to a community which their address does not name. */
const OF_SOME_COMMUNITY = /^\/(buy|courses|growth|hub)\//;

interface PageColoursProps {
  /** The page's own address: another page may lie over it. */
  path: string;
  params?: Record<string, unknown>;
  children: ReactNode;
}

/**
 * Dresses every page over the tabs: what lies in a community in its colours, with the accent of the group; any other
 * page in the app's own, or in those that it asks for with `useCommunityTheme`.
 */
export function PageColours({ path, params, children }: PageColoursProps) {
  const communityId = communityIdOf(path);
  if (communityId)
    return (
      <InCommunity communityId={communityId} groupId={params?.groupId}>
        {children}
      </InCommunity>
    );
  if (OF_SOME_COMMUNITY.test(path)) return <InChosen>{children}</InChosen>;
  return <Worn otherwise={APP_COLOURS}>{children}</Worn>;
}
