import type { ViewStyle } from 'react-native';

import { hasKeyboard } from '@/device/window/hasKeyboard';

/** A thumb needs no scroll bar, an ordinary mouse gets nowhere without one. Windows would draw a broad one. */
export const hasSidewaysBar = hasKeyboard();
export const sidewaysBar = hasSidewaysBar ? ({ scrollbarWidth: 'thin' } as ViewStyle) : null;
