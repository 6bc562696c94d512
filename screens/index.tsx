import { Redirect } from 'expo-router';

import { useAuth } from '@/core/session/useAuth';
import { SessionPending } from '@/shell/SessionPending';

/** The app's door: home for those who are signed in, the start page for everyone else. */
export default function IndexRoute() {
  const status = useAuth((auth) => auth.status);
  return (
    <>
      <SessionPending />
      {status !== 'loading' && <Redirect href={status === 'signedIn' ? '/(app)/(tabs)' : '/(auth)/start'} />}
    </>
  );
}
