import { useFocusEffect } from 'expo-router';
import { useCallback, useContext } from 'react';

import { DEFAULT_HUE, type HueKey } from '@/kit/theme/hues';
import { HueHold } from '@/kit/theme/themeScopes';
import { useThemeStore } from '@/kit/theme/themeStore';

const setHue = (hue: HueKey | null) => useThemeStore.getState().setCommunity(hue ?? DEFAULT_HUE, null);

/** Draws the app in this hue while the screen is in front; in its own without one. */
export const useShellHue = (hue: HueKey | null) => useFocusEffect(useCallback(() => setHue(hue), [hue]));

/** For screens in the app's own colours. */
export function useHoldAppHue(active: boolean) {
  const held = useContext(HueHold);
  const shown = useThemeStore((state) => (held ?? state).hue);
  const accent = useThemeStore((state) => (held ?? state).accent);
  const isOther = active && (shown !== DEFAULT_HUE || accent !== null);
  useFocusEffect(
    useCallback(() => {
      if (isOther) setHue(null);
    }, [isOther]),
  );
}
