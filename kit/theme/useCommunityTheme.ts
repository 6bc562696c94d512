import { NavigationContext } from 'expo-router/react-navigation';
import { use, useLayoutEffect } from 'react';

import { DEFAULT_HUE } from './hues';
import { PageWears } from './themeScopes';
import { useThemeStore } from './themeStore';

/** Dresses the screen in these colours, and again whenever it comes into view. */
function useColours(hue: unknown, accent: unknown) {
  const setCommunity = useThemeStore((state) => state.setCommunity);
  const page = use(PageWears);
  const navigation = use(NavigationContext);
  useLayoutEffect(() => {
    if (!hue) return undefined;
    if (page) return page(hue, accent);
    const wear = () => setCommunity(hue, accent);
    wear();
    return navigation?.addListener('focus', wear);
  }, [hue, accent, setCommunity, page, navigation]);
}

/**
 * For screens whose address names no community; the others wear its colours by themselves. Without a theme the
 * colours stay as they are.
 */
export const useCommunityTheme = (
  community: { theme?: string | null } | null | undefined,
  group?: { settings?: { theme?: string | null } | null } | null,
) => useColours(community?.theme, group?.settings?.theme);

/** Account screens are drawn in the standard hue. */
export const useAccountTheme = (enabled = true) => useColours(enabled ? DEFAULT_HUE : null, null);
