import { IsRestoringProvider, useIsRestoring } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';

import { watchFirstScreen } from '@/core/paint/screenPaint';
import { useAuth } from '@/core/session/useAuth';
import { hideSplash } from '@/device/window/splash';

import { bootMark } from './bootMark';
import { afterFirstPaint, hasFirstPainted } from './firstPaint';

/** Storage that does not answer holds the app up no longer than this. */
export const RESTORE_GIVE_UP_MS = 3000;
export const SPLASH_FALLBACK_MS = 4000;
/** Screens that are drawn and wait for nothing for this long count as painted. */
const QUIET_MS = 50;

function endSplash() {
  bootMark('splash-hide');
  hideSplash();
}

/** Hides the splash screen once; someone signed in sees it go only when the first screen is there. */
function endSplashWhenDrawn(signedIn: boolean) {
  if (!signedIn || hasFirstPainted()) {
    endSplash();
    return undefined;
  }
  let done = false;
  const end = () => {
    if (!done) endSplash();
    done = true;
  };
  const fallback = setTimeout(end, SPLASH_FALLBACK_MS);
  void afterFirstPaint().then(end);
  return () => clearTimeout(fallback);
}

/** Holds the screens back until the saved server data is there, so that they open with it. */
export function AfterRestore({ ready, children }: { ready: boolean; children: ReactNode }) {
  const restoring = useIsRestoring();
  const [gaveUp, setGaveUp] = useState(false);
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  const blocked = restoring && !gaveUp;

  useEffect(() => {
    if (!restoring) return undefined;
    const timer = setTimeout(() => setGaveUp(true), RESTORE_GIVE_UP_MS);
    return () => clearTimeout(timer);
  }, [restoring]);

  useEffect(() => (blocked ? undefined : watchFirstScreen(QUIET_MS)), [blocked]);

  useEffect(() => (ready && !blocked ? endSplashWhenDrawn(signedIn) : undefined), [ready, blocked, signedIn]);

  // Reads wait while the cache restores: after giving up they must run too.
  return blocked ? null : <IsRestoringProvider value={false}>{children}</IsRestoringProvider>;
}
