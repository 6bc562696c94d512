import { createContext } from 'react';
import type { EdgeInsets } from 'react-native-safe-area-context';

/** The window's own insets, for what stands in a tab but reaches the window's edges. */
export const WindowInsets = createContext<EdgeInsets | null>(null);
