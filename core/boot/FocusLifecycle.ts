import { focusManager } from '@tanstack/react-query';
import { useEffect } from 'react';

import { flushPendingWrite } from '@/core/cache/persistCache';
import { appStateNow, onAppState } from '@/device/appState';

/** Saves the server data when the app leaves the foreground, and tells reads when it is back. */
export function FocusLifecycle() {
  useEffect(() => {
    const stopSaving = onAppState((state) => {
      if (state !== 'active') flushPendingWrite();
    });
    focusManager.setFocused(appStateNow() === 'active');
    const stopFocus = onAppState((state) => focusManager.setFocused(state === 'active'));
    return () => {
      stopSaving();
      stopFocus();
    };
  }, []);
  return null;
}
