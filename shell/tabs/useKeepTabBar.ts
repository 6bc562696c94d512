import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { create } from 'zustand';

import { useShellRole } from '@/core/communities/useMyCommunities';

import { browsePlace } from './browsePlace';
import type { TabRoute } from './tabRoutes';

interface PlaceOverride {
  /** What the screen in front asks for: a place to light, or no bar at all. Null leaves it to the path. */
  place: TabRoute | false | null;
  set: (place: TabRoute | false | null) => void;
}

const usePlaceOverride = create<PlaceOverride>((set) => ({ place: null, set: (place) => set({ place }) }));

/** For a screen that knows better than its address where it belongs, for as long as it is in front. */
export function useKeepTabBar(place: TabRoute | false = 'studio') {
  useFocusEffect(
    useCallback(() => {
      const { set } = usePlaceOverride.getState();
      set(place);
      return () => set(null);
    }, [place]),
  );
}

/** The place to light under the page at this path; nothing where there is no bar. */
export function useBrowsePlace(path: string) {
  const override = usePlaceOverride(({ place }) => place);
  const role = useShellRole();
  if (override === false) return undefined;
  const place = override ?? browsePlace(path);
  return place === 'studio' && role === 'member' ? undefined : place;
}
