/*
 * Decides whether the signed-in part of the app may be drawn, then mounts the shell with a row of
 * hosts and listeners beside it. The checks run in order: session and landing first, then a
 * possible detour from `passwordFirst`, then the app. While either check holds, none of the hosts
 * is mounted, so they start and end together with the shell.
 */
import { Redirect, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { JoinedToast } from '@/auth/join/JoinedToast';
import { QuickSignInOfferHost } from '@/auth/deviceKey/QuickSignInOfferHost';
import { appScreensReady } from '@/auth/landing/signInDestination';
import { useLastPage } from '@/auth/landing/lastPage';
import { passwordFirst } from '@/auth/landing/passwordFirst';
import { useLanding } from '@/auth/landing/useLanding';
import { PhoneRequiredListener } from '@/auth/phone/PhoneRequiredListener';
import { JoinQuestionHost } from '@/auth/question/JoinQuestionHost';
import { ScreenshotBlock } from '@/core/communities/ScreenshotBlock';
import { afterLaunch } from '@/core/launch/afterLaunch';
import { useAuth } from '@/core/session/useAuth';
import { GiveawayHosts } from '@/features/cards/giveaways/GiveawayHosts';
import { IncomingConsults } from '@/features/consults/incoming/LateIncoming';
import { PlayHosts } from '@/features/payments/PlayHosts';
import { PublishedShareHost } from '@/features/share/published/PublishedShareHost';
import { ShareItemSheetHost } from '@/features/share/ShareItemSheetHost';
import { CommentsHost } from '@/features/posts/comments/CommentsHost';
import { CreatorMenuHost } from '@/features/studio/menu/CreatorMenuHost';
import { WarmAhead } from '@/features/warm/WarmAhead';
import { CurrentShelf } from '@/shell/communities/CurrentShelf';
import { AppShell } from '@/shell/frame/AppShell';
import { SessionPending } from '@/shell/SessionPending';
import { useSeenDevice } from '@/shell/useSeenDevice';

/**
 * This and the constants below pass `afterLaunch` a loader instead of a component. The dynamic
 * `import()` keeps these modules out of the static imports above, and each loader picks the one
 * named export it needs. They stand outside the component so that their identity stays the same
 * between renders; made inside, they would remount each time.
 */
const PageAlertsSeen = afterLaunch(
  async () => (await import('@/features/alerts/PageAlertsSeen')).PageAlertsSeen,
);
const AccountElsewhere = afterLaunch(
  async () => (await import('@/core/realtime/AccountElsewhere')).AccountElsewhere,
);
const GroupListsLive = afterLaunch(
  async () => (await import('@/core/communities/GroupListsLive')).GroupListsLive,
);
const KeptCheckins = afterLaunch(
  async () => (await import('@/features/challenges/KeptCheckins')).KeptCheckins,
);
const KeptTestAnswers = afterLaunch(
  async () => (await import('@/features/tests/take/KeptTestAnswers')).KeptTestAnswers,
);
const LostLastTime = afterLaunch(async () => (await import('@/features/dm/LostLastTime')).LostLastTime);
const PaidUnsent = afterLaunch(async () => (await import('@/features/payments/open/PaidUnsent')).PaidUnsent);

/** Everything that a signed-in person sees, and what lives beside it for as long as they are signed in. */
export default function AppLayout() {
  // Separate selectors keep other changes in the session store from rendering the whole layout
  // again.
  const status = useAuth((auth) => auth.status);
  const account = useAuth((auth) => auth.session?.account);
  const landing = useLanding((state) => state.landing);
  const path = usePathname();
  useLastPage();
  useEffect(() => {
    // `getState()` reads the store without subscribing, so marking the device does not render this
    // layout again through that store. It runs once the status becomes `signedIn`, even if the
    // checks below still hold the screens back.
    if (status === 'signedIn') useSeenDevice.getState().mark();
  }, [status]);

  // A `landing` that is still set holds the screens back even when the status is ready. Hooks have
  // to stay above this return.
  if (!appScreensReady(status) || landing) return <SessionPending />;
  // Depends on the path too, so it is worked out anew as the person moves about. It comes after an
  // early return and therefore must not use hooks.
  const detour = passwordFirst(account, path);
  if (detour) return <Redirect href={detour} />;
  return (
    <>
      <AppShell CreatorMenu={CreatorMenuHost} />
      <CurrentShelf />
      <IncomingConsults />
      <ShareItemSheetHost />
      <PublishedShareHost />
      <AccountElsewhere />
      <GroupListsLive />
      <ScreenshotBlock />
      <PhoneRequiredListener />
      <QuickSignInOfferHost />
      <JoinedToast />
      <PageAlertsSeen />
      <JoinQuestionHost />
      <CommentsHost />
      <PlayHosts />
      <GiveawayHosts />
      <WarmAhead />
      <KeptCheckins />
      <KeptTestAnswers />
      <LostLastTime />
      <PaidUnsent />
    </>
  );
}
