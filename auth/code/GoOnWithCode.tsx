/*
 * After a restart, waits for the stored way in, the entry link, the session and the first paint,
 * then opens the code page or drops what was stored. It draws nothing.
 */
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { afterFirstPaint } from '@/core/boot/firstPaint';
import { sessionSettled } from '@/core/session/sessionSettled';
import { useAuth } from '@/core/session/useAuth';
import { wayInStorage } from '@/device/storage/wayInStorage';

import { entryRead } from '../links/entryRoute';
import { forgetWayIn, isCodeAwaited } from './keptWayIn';
import { useCodeChallenge } from './useCodeChallenge';

/** Leads whoever looked for their code when the phone ended the app back to where it is typed. */
export function GoOnWithCode() {
  const router = useRouter();
  useEffect(() => {
    const goOn = () => {
      // A challenge that began during the wait takes precedence, and its stored way in must not be
      // forgotten.
      if (useCodeChallenge.getState().challenge) return;
      if (useAuth.getState().status === 'signedOut' && isCodeAwaited()) router.push('/verify');
      else forgetWayIn();
    };
    void Promise.all([wayInStorage.read(), entryRead, sessionSettled(), afterFirstPaint()]).then(goOn);
  }, [router]);
  return null;
}
