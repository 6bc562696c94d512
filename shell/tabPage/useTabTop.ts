import { useScrollToTop } from 'expo-router';
import { useRef } from 'react';

type ScrollTarget = Parameters<typeof useScrollToTop>[0] extends { current: infer Target } ? Target : never;

/** For a tab's scroll view: pressing the tab that is shown brings its top back. */
export function useTabTop<Target extends ScrollTarget>() {
  const ref = useRef<Target>(null);
  useScrollToTop(ref as { current: ScrollTarget });
  return ref;
}
