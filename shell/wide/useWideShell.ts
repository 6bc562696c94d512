/*
 * Picks one of four fixed pane descriptions from the window's width and kind; the hook only feeds
 * live values to the plain function.
 */
import { useWindowDimensions } from 'react-native';

import { useWideKind, type WideKind } from '@/kit/layout/windowKind';

import { SHELL_WIDTHS } from './shellWidths';

const { portrait, sidebar, tablet } = SHELL_WIDTHS;

const kinds = {
  phone: { kind: 'phone' },
  portrait: { kind: 'portrait', list: tablet.listNarrow },
  tablet: { kind: 'tablet', side: tablet.side, list: tablet.list },
  web: { kind: 'web' },
} as const;
export type WideShellKind = (typeof kinds)[keyof typeof kinds];

export function wideShellAt(width: number, windowKind: WideKind): WideShellKind {
  // The browser is settled before any width, so a window 500 wide is still `web` there, not
  // `phone`.
  if (windowKind === 'web') return kinds.web;
  if (width < portrait) return kinds.phone;
  return width < sidebar ? kinds.portrait : kinds.tablet;
}

/** Which panes a window of this width has. */
export const useWideShell = () => wideShellAt(useWindowDimensions().width, useWideKind());
