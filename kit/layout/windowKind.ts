import { createContext, useContext } from 'react';
import { Platform, useWindowDimensions, type ViewStyle } from 'react-native';

import { breakpoint } from '../theme/sizes';

/**
 * "phone": full-width screens. "column": a wider window with one centred column. "tablet" and "web": rails and
 * panes, on a tablet and in a browser.
 */
export type WideKind = 'phone' | 'column' | 'tablet' | 'web';

const LOW = 480;

export function wideKindOf(width: number, platform: string): WideKind {
  if (width >= breakpoint.expanded) return platform === 'web' ? 'web' : 'tablet';
  return width >= breakpoint.medium ? 'column' : 'phone';
}

export const useWideKind = () => wideKindOf(useWindowDimensions().width, Platform.OS);

/** True while the signed-in app has rails and panes. */
export const useWideShell = () => useWindowDimensions().width >= breakpoint.expanded;

/** A phone on its side: what stands above and below the page comes closer together. An open keyboard alone is none. */
export function useLowWindow() {
  const { width, height } = useWindowDimensions();
  return width >= breakpoint.medium && height < LOW;
}

/** The widest that a single column of content gets. */
export const ONE_COLUMN_MAX = 640;

const oneColumn: ViewStyle = { width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center' };

/** Holds content to one centred column; nothing on phones. */
export const useOneColumn = () => (useWideKind() === 'phone' ? undefined : oneColumn);

/** The narrow rail of icons; with labels from 1200 on. */
export const RAIL_WIDTH = 84;
export const webRailWidth = (windowWidth: number) => (windowWidth >= 1200 ? 262 : RAIL_WIDTH);

/** A layout that keeps the list beside its page has no use for a way back. */
export const BackShownContext = createContext(true);
export const useBackShown = () => useContext(BackShownContext);
