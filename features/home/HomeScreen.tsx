import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { STARTED_AT } from '@/core/boot/firstPaint';
import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { noteScreenPainted, openScreenPaint } from '@/core/paint/screenPaint';
import { useConnectivity } from '@/device/connectivity';
import { useMyChats } from '@/features/chats/useMyChats';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { useHoldAppHue } from '@/shell/communities/shellHue';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';
import { usePageColumns } from '@/shell/wide/wideWindow';

import { DaySlot } from './DaySlot';
import { HomeScroll } from './dock/HomeScroll';
import { HomeSkeleton } from './HomeSkeleton';
import { MemberHome } from './member/MemberHome';
import { HomeTop } from './top/HomeTop';

const OtherAccountLine = lazyPart(
  async () => (await import('@/auth/landing/OtherAccountLine')).OtherAccountLine,
);
const Suggestions = lazyPart(async () => (await import('./member/Suggestions')).Suggestions);
const loadCreator = () => import('./creator/CreatorHome');
const loadStaff = () => import('./staff/staffHomes');
const loadSaved = () => import('./saved/SavedHome');

/** The home of the person's role. A member's comes with the start; the others are parts of their own. */
function useRoleHome() {
  const role = useShellRole();
  const creator = useLoadedPart(role === 'creator', loadCreator);
  const staff = useLoadedPart(role === 'moderator' || role === 'content_manager', loadStaff);
  const offline = useConnectivity((line) => line.offline);
  const own = {
    member: MemberHome,
    creator: creator?.CreatorHome,
    moderator: staff?.ModeratorHomeBody,
    content_manager: staff?.ContentManagerHomeBody,
  }[role];
  // A part cannot come without network, and a member's home leads everywhere, too.
  return { Body: own ?? (offline ? MemberHome : null), hasGlance: role === 'member' || role === 'creator' };
}

export function HomeScreen() {
  const { communities: all, byId, isPending, error, retry } = useMyChats();
  const { query } = useMyCommunities();
  const client = useQueryClient();
  const columns = usePageColumns('home');
  const { Body, hasGlance } = useRoleHome();
  useHoldAppHue(true);

  // Once home has been live, a refresh that fails leaves it standing.
  const isSaved = query.isError && all.length > 0 && query.dataUpdatedAt < STARTED_AT;
  const saved = useLoadedPart(isSaved, loadSaved);
  const waits = isPending || !Body;
  useEffect(() => {
    if (!waits) noteScreenPainted('home');
  }, [waits]);
  // At a start, the picture of home stays until its code is there.
  const isComing = !Body;
  useLayoutEffect(() => {
    if (!isComing) return undefined;
    const close = openScreenPaint('home');
    return () => close(false);
  }, [isComing]);

  const refresh = () => void client.invalidateQueries({ type: 'active' });
  function page() {
    if (isSaved && saved)
      return <saved.SavedHome all={all} byId={byId} at={query.dataUpdatedAt} onRetry={refresh} />;
    if (waits)
      return (
        <>
          <HomeTop />
          {hasGlance ? <DaySlot /> : null}
          <HomeSkeleton />
        </>
      );
    const failure = error ? <ReadFailed error={error} onRetry={retry} /> : null;
    if (all.length)
      return (
        <Body all={all} byId={byId} notice={failure && <View style={{ marginBottom: 16 }}>{failure}</View>} />
      );
    return (
      <>
        <HomeTop />
        {failure ?? (
          <>
            <NoCommunities hasSuggestions />
            <OtherAccountLine />
            <Suggestions columns={columns} />
          </>
        )}
      </>
    );
  }
  return (
    <HomeScroll narrow={isSaved && saved !== null} onRefresh={refresh}>
      {page()}
    </HomeScroll>
  );
}
