import { useLayoutEffect } from 'react';
import { View } from 'react-native';

import { openScreenPaint } from '@/core/paint/screenPaint';
import { useModeTheme } from '@/kit/theme/useTheme';

/** Stands in for a screen until it is known which one to show. The app does not count as drawn with it. */
export function SessionPending() {
  const { c } = useModeTheme();
  useLayoutEffect(() => {
    const close = openScreenPaint('session pending');
    return () => close(false);
  }, []);
  return <View style={{ flex: 1, backgroundColor: c.bg }} />;
}
