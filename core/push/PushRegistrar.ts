import { useQueryClient } from '@tanstack/react-query';
import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { onPushMoment } from '@/core/api/pushMoments';
import { afterFirstPaint } from '@/core/boot/firstPaint';
import { useAuth } from '@/core/session/useAuth';
import { useConnectivity } from '@/device/connectivity';
import { clearNotifications, launchTap, onNotificationTap, ringUnless } from '@/device/notifications';

import { createTapRouter } from './createTapRouter';
import { isInOpenChat } from './isInOpenChat';
import { openTap } from './openTap';
import { askAtPushMoment, dropPushAddress, registerWhenAllowed } from './registerForPush';

/** Taps that were opened in this run, over all sign-ins. */
const handled = new Set<string>();

/** Registers this phone for notifications, and opens what a tapped one is about. */
export function PushRegistrar() {
  const client = useQueryClient();
  const accountId = useAuth((auth) => auth.session?.account.id);
  const isOut = useAuth(({ status }) => status === 'signedOut');
  const offline = useConnectivity((connectivity) => connectivity.offline);

  const path = usePathname();
  const isSeen = useEffectEvent((data: unknown) => isInOpenChat(data, path));
  // Whoever reads a chat would hear each of its messages twice, and switch all alerts off.
  useEffect(() => ringUnless((data) => isSeen(data)), []);

  useEffect(() => {
    if (isOut && !offline) void afterFirstPaint().then(dropPushAddress);
  }, [isOut, offline]);

  useEffect(() => {
    if (!accountId) return undefined;
    const stopRegistering = registerWhenAllowed();
    const stopAsking = onPushMoment(() => void askAtPushMoment());
    const taps = createTapRouter((data) => openTap(client, data), afterFirstPaint(), handled);
    taps.cold(launchTap());
    const stopTaps = onNotificationTap(taps.warm);
    return () => {
      stopRegistering();
      stopAsking();
      stopTaps();
      taps.stop();
      // Android may only have closed the window. After a sign-out somebody else may hold this phone.
      if (useAuth.getState().session?.account.id !== accountId) void clearNotifications();
    };
  }, [accountId, client]);

  return null;
}
