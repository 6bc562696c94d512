import { createContext } from 'react';
import { useWindowDimensions } from 'react-native';

import { useWideKind } from '@/kit/layout/windowKind';

import { SHELL_WIDTHS, TWO_PANES_FROM } from './shellWidths';

/** The window has room for a list and what is picked from it. */
export const useTwoColumns = () => useWindowDimensions().width >= TWO_PANES_FROM;

/** The tablet's sidebar shows icons alone. */
export function useSidebarFolded() {
  const { width } = useWindowDimensions();
  return useWideKind() === 'tablet' && width < SHELL_WIDTHS.sidebar;
}

const columnsFrom = { home: [1100], manage: [900, 1280] } as const;

/** How many columns of content a page has room for. */
export function usePageColumns(page: keyof typeof columnsFrom) {
  const { width } = useWindowDimensions();
  return 1 + columnsFrom[page].filter((least) => width >= least).length;
}

/** True in the community's page while it stands beside one of its groups. */
export const InCommunityPane = createContext(false);
