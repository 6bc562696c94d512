import type { ViewStyle } from 'react-native';

import { hasKeyboard } from '@/device/window/hasKeyboard';

/** A thumb needs no scroll bar, an ordinary mouse gets nowhere without one. Windows would draw a broad one on white. */
export const hasSidewaysBar = hasKeyboard();
export const sidewaysBar = hasSidewaysBar
  ? ({ scrollbarWidth: 'thin', scrollbarColor: 'rgba(120,128,148,0.55) transparent' } as ViewStyle)
  : null;
