/*
 * Ties the realtime connection to sign-in, app state and network for as long as it is mounted, and
 * renders nothing. Its effects work independently through store subscriptions; the last one
 * remembers when the connection was lost and uses that time to catch up on reconnecting.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { platformTime } from '@/core/clock/platformTime';
import { readMyTickets } from '@/core/queries/readMyTickets';
import { useAuth } from '@/core/session/useAuth';
import { onAppState } from '@/device/appState';
import { useConnectivity } from '@/device/connectivity';
import { hearMissed } from './applyUserEvent';
import { useConnection } from './connection';
import { followReadsElsewhere } from './followReadsElsewhere';
import { disconnectRealtime, listenAgain } from './listen';
import { reconnects, refetchOnReconnect } from './liveLists';
import { noteAppState } from './realtimeClient';

/** Closes the socket at sign-out and in the background, and catches up after a drop. */
export function RealtimeLifecycle() {
  const client = useQueryClient();

  useEffect(() => {
    // The subscription reports only later changes, so the status at mount is checked on its own.
    if (useAuth.getState().status !== 'signedIn') disconnectRealtime();
    return useAuth.subscribe((now, before) => {
      if (before.status === 'signedIn' && now.status !== 'signedIn') disconnectRealtime();
    });
  }, []);

  useEffect(() => onAppState(noteAppState), []);
  useEffect(() => followReadsElsewhere(client), [client]);

  useEffect(
    () =>
      useConnectivity.subscribe(({ offline }) => {
        const { session } = useAuth.getState();
        if (!offline && session) listenAgain(session.account.id).catch(() => undefined);
      }),
    [],
  );

  useEffect(() => {
    // Starts at mount, so there is a time to catch up from even before the first loss is noted.
    let lostAt = Date.now();
    return useConnection.subscribe(({ connected }) => {
      if (reconnects.note(connected)) {
        void client.invalidateQueries({ predicate: refetchOnReconnect, refetchType: 'active' });
        hearMissed(client, platformTime(lostAt)).catch(() => undefined);
      }
      // Moved on only while disconnected and after the catch-up above, which therefore still sees
      // the time of the last notice without a connection.
      if (!connected) lostAt = Date.now();
      // They may have moved while the app was closed.
      else readMyTickets(client);
    });
  }, [client]);

  return null;
}
