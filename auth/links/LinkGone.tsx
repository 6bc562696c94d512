import { useRouter } from 'expo-router';

import { NothingHere } from './NothingHere';

/** What the link led to is gone. */
export function LinkGone() {
  const router = useRouter();
  return <NothingHere onHome={() => router.replace('/')} />;
}
