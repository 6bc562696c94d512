import { useIsRestoring, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { whenLaunchSettled } from '@/core/launch/launchGate';
import { useAuth } from '@/core/session/useAuth';

import { runHabitPrefetch } from './runHabitPrefetch';

/** Fetches the places that this person opens most, once per sign-in and only when the launch is over. */
export function HabitPrefetch() {
  const client = useQueryClient();
  const restoring = useIsRestoring();
  const signedIn = useAuth((auth) => auth.status === 'signedIn');

  useEffect(() => {
    if (restoring || !signedIn) return undefined;
    let isCurrent = true;
    void whenLaunchSettled()
      .then(() => (isCurrent ? runHabitPrefetch(client) : []))
      .catch(() => undefined);
    return () => {
      isCurrent = false;
    };
  }, [client, restoring, signedIn]);

  return null;
}
