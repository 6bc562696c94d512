import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';

import { type WindowSizeClass, windowSizeClass } from '@/kit/theme/sizes';

export type SizeClass = WindowSizeClass;

/** True for what stands in the frame of the signed-in app. */
export const InShellContext = createContext(false);

const COLUMN = 560;

/** How large the window is, and how wide content may be in it. */
export function useLayout() {
  const inShell = useContext(InShellContext);
  const sizeClass: SizeClass = windowSizeClass(useWindowDimensions().width);
  const isCompact = sizeClass === 'compact';
  const isFull = isCompact || (sizeClass === 'expanded' && inShell);
  return { sizeClass, contentWidth: isFull ? ('100%' as const) : COLUMN, isCompact };
}
