import { Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { showShellState } from '@/features/gallery/shellStates';

/** `/kit-shell?show=ended` shows one of the app's rare notices. Development builds only. */
export default function KitShellRoute() {
  const { show, id, link } = useLocalSearchParams<{ show?: string; id?: string; link?: string }>();
  useEffect(() => {
    if (__DEV__) showShellState({ show, id, link });
  }, [show, id, link]);
  return <Redirect href="/" />;
}
