import { useEffect, useLayoutEffect } from 'react';

import { DEFAULT_HUE } from './hues';
import { useThemeStore } from './themeStore';

/** Called by each screen that shows a community. Without a theme the colours stay as they are. */
export function useCommunityTheme(
  community: { theme?: string | null } | null | undefined,
  group?: { settings?: { theme?: string | null } | null } | null,
) {
  const setCommunity = useThemeStore((state) => state.setCommunity);
  const hue = community?.theme;
  const accent = group?.settings?.theme;
  useLayoutEffect(() => {
    if (hue) setCommunity(hue, accent);
  }, [hue, accent, setCommunity]);
}

/** Account screens are drawn in the standard hue. */
export function useAccountTheme(enabled = true) {
  const setCommunity = useThemeStore((state) => state.setCommunity);
  useEffect(() => {
    if (enabled) setCommunity(DEFAULT_HUE, null);
  }, [enabled, setCommunity]);
}
