/*
 * Frames the signed-in app around one Stack, with a rail at the side in the wide shell or a bar of
 * places under certain pages otherwise. The current path drives it: it selects the active place,
 * decides whether rail or bar is shown, and tells goToTab's module whether a tab root is in sight.
 * The height that the bar takes up is passed down to the pages through StackBottomInset.
 */
import { Stack, usePathname } from 'expo-router';
import { type ComponentProps, useLayoutEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useShellRole } from '@/core/communities/useMyCommunities';
import { communityIdOf } from '@/core/communities/useCurrent';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { useLastPlace } from '@/kit/layout/lastPlace';
import { useWideKind, useWideShell } from '@/kit/layout/windowKind';
import { useModeTheme } from '@/kit/theme/useTheme';

import { goToTab, noteSeenTab } from '../goToTab';
import type { ShellMenu } from '../menu/ShellMenu';
import { useStackOptions } from '../stackOptions';
import { AppRails } from '../tabs/AppRails';
import { PlacesBar } from '../tabs/PlacesBar';
import { usePlacesBarSpace } from '../tabs/placesBarSpace';
import { TAB_DOCK_HEIGHT } from '../tabs/tabBarHeight';
import { barOf, PLACE_HREF, placeOfRoute, TAB_ROOTS, type TabRoute } from '../tabs/tabRoutes';
import { useBrowsePlace } from '../tabs/useKeepTabBar';
import { wideLevelOf } from '../wide/wideLevelOf';
import { appScreenLayout } from './appScreenLayout';
import { isMeRoot, isMeRow } from '../paths/mePaths';
import { isTeamPage, railPlaceOf } from './pathPlaces';
import { PlainFrame } from './PlainFrame';
import { StackBottomInset } from './StackBottomInset';

const AIR = 16;
const layout = appScreenLayout as ComponentProps<typeof Stack>['screenLayout'];
const pick = (route: TabRoute) => goToTab(PLACE_HREF[route]);

interface AppShellProps {
  /** Opens from the rail of those who run a community. */
  CreatorMenu?: ShellMenu;
}

/** One rail beside the tabs and everything over them, so that it stands still while pages come and go. */
function ShellRail({ path, CreatorMenu }: AppShellProps & { path: string }) {
  const places = barOf(useShellRole());
  const last = useLastPlace(({ place }) => place);
  const { run } = useRunCommunities();
  const [open, setOpen] = useState(false);
  // Some wide pages go without a rail. The hooks stand above this return because the path can
  // change while the rail stays mounted.
  if (wideLevelOf(path, { root: isMeRoot, row: isMeRow }).chrome === false) return null;
  const place = railPlaceOf(path, last) ?? 'index';
  if (!CreatorMenu || !run.length)
    return <AppRails places={places} active={placeOfRoute(place) ?? null} onPick={pick} />;
  const community = communityIdOf(path);
  // A team page whose path names a community counts as a tool only if that community is among
  // those the person runs; without a community in the path it counts at once.
  const isTool = isTeamPage(path) && (!community || run.some(({ id }) => id === community));
  return (
    <>
      <AppRails
        places={[...places.slice(0, -1), 'studio', ...places.slice(-1)]}
        active={isTool || place === 'studio' ? 'studio' : (placeOfRoute(place) ?? null)}
        onPick={(route) => (route === 'studio' ? setOpen(true) : pick(route))}
      />
      <CreatorMenu open={open} onClose={() => setOpen(false)} />
    </>
  );
}

/** The bar under a page that was opened from a tab and belongs to one. */
function useBarUnder(path: string) {
  // Asked for on every render, even where the answer is discarded, since a hook can't depend on
  // the width or the path.
  const place = useBrowsePlace(path);
  const wide = useWideShell();
  // No bar in the wide shell, which has the rail, nor on a tab root.
  return wide || TAB_ROOTS.has(path) ? undefined : place;
}

/** The signed-in app: its stack of pages, with the places at hand. */
export function AppShell({ CreatorMenu }: AppShellProps) {
  const path = usePathname();
  // Before the effects of a page that leads on at once.
  useLayoutEffect(() => {
    noteSeenTab(TAB_ROOTS.has(path));
    // The cleanup runs before the effect of the next path, so moving from one tab root to another
    // ends on true, and leaving the shell ends on false.
    return () => noteSeenTab(false);
  }, [path]);
  const options = useStackOptions(useModeTheme().c);
  const wide = useWideShell();
  const bar = useBarUnder(path);
  const floating = usePlacesBarSpace();
  const docked = TAB_DOCK_HEIGHT + useSafeAreaInsets().bottom + AIR;
  // The 'column' kind takes the space from usePlacesBarSpace; other widths add up the dock's
  // height, the bottom inset and 16 of air.
  const room = useWideKind() === 'column' ? floating : docked;
  return (
    <StackBottomInset.Provider value={bar ? room : null}>
      <PlainFrame rails={wide ? <ShellRail path={path} CreatorMenu={CreatorMenu} /> : null}>
        <Stack screenOptions={{ ...options, headerShown: false }} screenLayout={layout} />
        {bar ? <PlacesBar active={bar} /> : null}
      </PlainFrame>
    </StackBottomInset.Provider>
  );
}
