/*
 * Renders nothing and runs two separate effects. One lends the query client to background runs for
 * as long as this is mounted and the cache is restored; the other waits for the first paint, then
 * switches the periodic refresh and the push prefetch on or off by sign-in status.
 */
import { useIsRestoring, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { afterFirstPaint } from '@/core/boot/firstPaint';
import { registerPushPrefetch } from '@/core/push/pushPrefetchTask';
import { useAuth } from '@/core/session/useAuth';

import { scheduleBackgroundRefresh } from './backgroundRefreshTask';
import { setLiveClient } from './liveClient';

/** Lends the open app's server data to background work, and plans that work while someone is signed in. */
export function BackgroundRefreshLifecycle() {
  const client = useQueryClient();
  const restoring = useIsRestoring();
  const status = useAuth((auth) => auth.status);

  useEffect(() => {
    // A run that finds a live client does not read the saved cache, so the client is lent only
    // once it has been filled.
    if (restoring) return undefined;
    setLiveClient(client);
    return () => setLiveClient();
  }, [client, restoring]);

  useEffect(() => {
    if (status === 'loading') return undefined;
    // A status that changes before the first paint must not plan work for the old one.
    let isCurrent = true;
    void afterFirstPaint().then(() => {
      if (!isCurrent) return;
      void scheduleBackgroundRefresh(status === 'signedIn');
      void registerPushPrefetch(status === 'signedIn');
    });
    return () => {
      isCurrent = false;
    };
  }, [status]);

  return null;
}
