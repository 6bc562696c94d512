import { router, useNavigationContainerRef } from 'expo-router';
import { Suspense, useEffect } from 'react';
import { View } from 'react-native';

import { AuthGate } from '@/auth/AuthGate';
import { GoOnWithCode } from '@/auth/code/GoOnWithCode';
import { followLink } from '@/auth/links/followLink';
import { FirstOpenLink } from '@/auth/links/FirstOpenLink';
import { LinkJoinedNote } from '@/auth/links/LinkJoinedNote';
import { PhoneChangeHost } from '@/auth/PhoneChangeHost';
import { useQuickSignIn } from '@/auth/deviceKey/useQuickSignIn';
import { BackgroundRefreshLifecycle } from '@/core/background/BackgroundRefreshLifecycle';
import { AfterRestore } from '@/core/boot/AfterRestore';
import { AppWindow } from '@/core/boot/AppWindow';
import { bootMark } from '@/core/boot/bootMark';
import { FocusLifecycle } from '@/core/boot/FocusLifecycle';
import { useAppFonts } from '@/core/boot/useAppFonts';
import { CacheLifecycle } from '@/core/cache/CacheLifecycle';
import { HomeShotLifecycle } from '@/core/homeShot/HomeShotLifecycle';
import { afterLaunch } from '@/core/launch/afterLaunch';
import { launchGate } from '@/core/launch/launchGate';
import { probeTouch } from '@/core/launch/launchProbe';
import { startLaunchReport } from '@/core/launch/launchReport';
import { useLocalePref } from '@/core/locale/useLocalePref';
import { warmHomeChain } from '@/core/prefetch/warmHomeChain';
import { tapSlots } from '@/core/push/openTap';
import { PushRegistrar } from '@/core/push/PushRegistrar';
import { AccountLive } from '@/core/realtime/AccountLive';
import { RealtimeLifecycle } from '@/core/realtime/RealtimeLifecycle';
import { navigationIntegration } from '@/core/reporting/navigationIntegration';
import { followOtherTabs } from '@/core/session/followOtherTabs';
import { signOutSlots } from '@/core/session/signOutSlots';
import { useAuth } from '@/core/session/useAuth';
import { useLock } from '@/core/session/useLock';
import { noteWarmActivity } from '@/core/warm/warmQueue';
import { alertSlots } from '@/device/alertSlots';
import { backClosesWindow } from '@/device/window/backClosesWindow';
import { pickSlots } from '@/device/files/pickFailure';
import { forgetGoogleAccount } from '@/device/googleSignIn';
import { keepSplash } from '@/device/window/splash';
// What was opened, and drafts, must be dropped at sign-out also when no chat was opened in this run.
import '@/core/habits/visits';
import '@/features/posts/writing/textDrafts';
import { InviteHost } from '@/features/payments/InviteHost';
import { VerifyFirstHost } from '@/features/selling/VerifyFirstHost';
import { DatePickerHost } from '@/kit/dates/DatePickerHost';
import { startFeedback } from '@/kit/feedback';
import { useTextSize } from '@/kit/text/textSize';
import { useThemeStore } from '@/kit/theme/themeStore';
import { ToastHost } from '@/kit/dialogs/ToastHost';
import { coverSecondTap, SecondTapCover } from '@/kit/press/SecondTapCover';
import { PermissionHost } from '@/media/PermissionHost';
import { installStorageCaps } from '@/media/storage/installStorageCaps';
import { ShareTextHost } from '@/media/ShareTextHost';
import { tellPickFailure } from '@/media/uploads/tellPickFailure';
import { UploadLimitHost } from '@/media/UploadLimitHost';
import { AppLock } from '@/shell/AppLock';
import { BodyBackground } from '@/shell/BodyBackground';
import { ErrorScreen } from '@/shell/ErrorScreen';
import { OfflineFrame } from '@/shell/OfflineFrame';
import { PageFocus } from '@/shell/PageFocus';
import { AlertHost } from '@/shell/overlays/AlertHost';
import { ConsentGate } from '@/shell/overlays/ConsentGate';
import { DialogHost } from '@/shell/overlays/DialogHost';
import { RootProviders } from '@/shell/RootProviders';
import { ThemedStatusBar } from '@/shell/ThemedStatusBar';
import { UpdatesLifecycle } from '@/shell/updates/UpdatesLifecycle';
import { WebUpdatePrompt } from '@/shell/updates/WebUpdatePrompt';
import { SessionBootstrap } from '@/shell/warm/SessionBootstrap';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';

signOutSlots.forgetGoogleAccount = forgetGoogleAccount;
pickSlots.tellFailure = tellPickFailure;
alertSlots.answered = coverSecondTap;
tapSlots.openLink = (link, communityId) => followLink(router, link, communityId);
keepSplash();
followOtherTabs();
backClosesWindow();
startLaunchReport();

/** A screen that fails is replaced by itself; what stands around it stays. */
export const unstable_settings = { screenErrorBoundary: ErrorScreen };

const HabitPrefetch = afterLaunch(async () => (await import('@/core/habits/HabitPrefetch')).HabitPrefetch);

/** What lives as long as the app, in this order: the later ones lie above, and act after the earlier ones. */
const hosts = (
  <>
    <OfflineFrame>
      <AuthGate />
    </OfflineFrame>
    <BodyBackground />
    <PageFocus />
    <PushRegistrar />
    <RealtimeLifecycle />
    <AccountLive />
    <CacheLifecycle />
    <BackgroundRefreshLifecycle />
    <HabitPrefetch />
    <SessionBootstrap />
    <HomeShotLifecycle />
    <FocusLifecycle />
    <UpdatesLifecycle />
    <WebUpdatePrompt />
    <AlertHost />
    <DatePickerHost />
    <ToastHost />
    <SecondTapCover />
    <VerifyFirstHost />
    <UploadLimitHost />
    <ShareTextHost />
    <PermissionHost />
    <DialogHost />
    <ConsentGate />
    <InviteHost />
    <FirstOpenLink />
    <GoOnWithCode />
    <LinkJoinedNote />
    <PhoneChangeHost />
  </>
);

/** Side by side: until its own load is through, each store has its defaults. */
function loadStores() {
  void useQuickSignIn.getState().load();
  void useAuth.getState().hydrate();
  void useLock.getState().load();
  void useThemeStore.getState().hydrate();
  void useTextSize.getState().hydrate();
  void useCurrentCommunity.getState().hydrate();
  void useLocalePref.getState().load();
}

/** Hears of every touch before what lies under the finger, and leaves it to that. */
function noteTouch() {
  probeTouch();
  launchGate.touched();
  noteWarmActivity();
  return false;
}

export default function RootLayout() {
  const [fontsLoaded, fontsFailed] = useAppFonts();
  const fontsReady = fontsLoaded || fontsFailed !== null;
  const sessionKnown = useAuth((auth) => auth.status !== 'loading');
  const navigation = useNavigationContainerRef();

  bootMark('root-render');
  if (fontsReady) bootMark('fonts-done');
  if (sessionKnown) bootMark('auth-known');

  useEffect(() => {
    navigationIntegration.registerNavigationContainer(navigation);
    loadStores();
    startFeedback();
    installStorageCaps();
  }, [navigation]);

  if (!fontsReady) return null;
  bootMark('root-ready');
  warmHomeChain();

  return (
    <View style={{ flex: 1 }} onStartShouldSetResponderCapture={noteTouch}>
      <RootProviders>
        <AfterRestore ready={sessionKnown}>
          <AppLock>
            <AppWindow>
              <Suspense>{hosts}</Suspense>
            </AppWindow>
          </AppLock>
        </AfterRestore>
        <ThemedStatusBar />
      </RootProviders>
    </View>
  );
}
