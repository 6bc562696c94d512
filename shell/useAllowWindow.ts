import { useRef } from 'react';

import { openAuthSession } from '@/device/links/authSession';
import { linkToApp } from '@/device/links/linkToApp';
import { showToast } from '@/kit/dialogs/showToast';

/** Opens the page on which another app asks whether it may be connected, until the person comes back. */
export function useAllowWindow(pressAgain: string) {
  // A browser may hold back a window that opens after an answer: the address then waits for the next press.
  const ready = useRef(new Map<string, string>());
  return async (app: string, ask: (returnUrl: string) => Promise<{ url: string }>) => {
    const returnUrl = linkToApp('/connected');
    const url = ready.current.get(app) ?? (await ask(returnUrl)).url;
    ready.current.delete(app);
    if ((await openAuthSession(url, returnUrl)) !== 'blocked') return;
    ready.current.set(app, url);
    showToast(pressAgain);
  };
}
