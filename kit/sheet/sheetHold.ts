import { createContext } from 'react';
import type { Animated } from 'react-native';

/** How far the sheet around is pulled down; null outside a sheet. */
export const SheetHoldContext = createContext<Animated.Value | null>(null);
