import { useRouter } from 'expo-router';

import { goBack } from './goBack';

/** The way back that a page hands to its top bar. */
export function usePaneBack() {
  const router = useRouter();
  return () => goBack(router);
}
