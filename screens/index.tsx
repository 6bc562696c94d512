import { type Href, Redirect, useLocalSearchParams } from 'expo-router';

import { tabsParams } from '@/auth/links/tabsParams';
import { useAuth } from '@/core/session/useAuth';
import { SessionPending } from '@/shell/SessionPending';

/** The app's door: home for those who are signed in, the start page for everyone else. */
export default function IndexRoute() {
  const status = useAuth((auth) => auth.status);
  const params = tabsParams(useLocalSearchParams());
  const home: Href = { pathname: '/(app)/(tabs)', params };
  return (
    <>
      <SessionPending />
      {status !== 'loading' && <Redirect href={status === 'signedIn' ? home : '/(auth)/start'} />}
    </>
  );
}
