import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { PlacesBar } from '@/shell/tabs/PlacesBar';

import { NothingHere } from './NothingHere';

/** The page of every address that the app does not know. */
export function NotFound() {
  const router = useRouter();
  const { search } = useStrings().shell.edge;
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  return (
    <NothingHere
      onHome={() => router.replace('/')}
      {...(signedIn && { second: search, onSecond: () => router.replace('/(app)/discover') })}
    >
      {signedIn ? <PlacesBar active="index" /> : null}
    </NothingHere>
  );
}
