/*
 * Looks after two pictures of home, a native one and a page copy, and draws nothing itself. At the
 * start the native picture lies over the app until the first paint; later a new one is taken when
 * home has been still for a while, and the page is copied when the app leaves the foreground.
 * Arming the lock drops both, as do the steps registered for dropping an account.
 */
import { usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';

import { afterFirstPaint, hasFirstPainted } from '@/core/boot/firstPaint';
import { dropSteps } from '@/core/cache/dropAccount';
import { probeOverlay } from '@/core/launch/launchProbe';
import { useScreenPainted } from '@/core/paint/screenPaint';
import { useAuth } from '@/core/session/useAuth';
import { useLock } from '@/core/session/useLock';
import { onAppState } from '@/device/appState';
import {
  captureNativeHome,
  dropNativeHome,
  hasNativeHomeShot,
  hideNativeHome,
  nativeShotAccount,
} from '@/device/window/homeShot';
import { dropHomeShot, noteShotAccount, removeShownShot, saveHomeShot } from '@/device/window/pageShot';

const STILL_MS = 2500;
const SETTLE_MS = 100;
const LEAST_BETWEEN_MS = 5 * 60_000;
const OVERLAY = 'native-home-shot';

function hideShown() {
  hideNativeHome();
  probeOverlay(OVERLAY, false);
}

/** Takes the picture off the app once that is drawn; another account's at once. */
function useHiddenWhenDrawn(account: string | null) {
  const known = useAuth((auth) => auth.status !== 'loading');
  useEffect(() => {
    // While the session loads, the account is null only because it is unknown; going on would
    // treat the person's own picture as somebody else's.
    if (!hasNativeHomeShot || !known) return;
    const shown = nativeShotAccount();
    if (shown === null) return;
    probeOverlay(OVERLAY, true);
    if (shown === account) void afterFirstPaint().then(() => setTimeout(hideShown, SETTLE_MS));
    else hideShown();
  }, [account, known]);
}

/** Keeps a picture of home for the next start. Whoever locks the app wants nothing of it in sight before that. */
export function HomeShotLifecycle() {
  const account = useAuth((auth) => auth.session?.account.id ?? null);
  const known = useAuth((auth) => auth.status !== 'loading');
  // Any value but false counts as locked here, while `isArmed` needs a definite true. With the
  // lock state unknown, no picture is taken, yet none is thrown away.
  const isLocked = useLock((lock) => lock.armed !== false);
  const isArmed = useLock((lock) => lock.armed === true);
  const isHome = usePathname() === '/';
  const painted = useScreenPainted('home');
  const lastAt = useRef(0);

  useHiddenWhenDrawn(account);

  useEffect(() => {
    if (known) noteShotAccount(account);
  }, [account, known]);

  useEffect(() => {
    if (!isArmed) return;
    dropHomeShot();
    dropNativeHome();
  }, [isArmed]);

  useEffect(() => {
    if (!hasNativeHomeShot || !account || isLocked || !painted || !isHome) return undefined;
    const timer = setTimeout(() => {
      // Back on home after two minutes, the timer fires but takes nothing, and no later try is set
      // until one of the effect's values changes.
      if (lastAt.current && Date.now() - lastAt.current < LEAST_BETWEEN_MS) return;
      lastAt.current = Date.now();
      captureNativeHome(account);
    }, STILL_MS);
    // Leaving home or locking within the 2.5 s calls the picture off.
    return () => clearTimeout(timer);
  }, [account, isHome, isLocked, painted]);

  // Copying a page takes a moment: it is done when nobody looks.
  useEffect(() => {
    if (!account || isLocked) return undefined;
    return onAppState((state) => {
      // Before the first paint there is no drawn page worth copying.
      if (state !== 'active' && hasFirstPainted()) saveHomeShot(account);
    });
  }, [account, isLocked]);

  return null;
}

dropSteps.webHomeShot = () => {
  dropHomeShot();
  removeShownShot();
};
dropSteps.nativeHomeShot = dropNativeHome;
