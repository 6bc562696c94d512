import { StyleSheet } from 'react-native';

import { useTheme } from '../theme/useTheme';

/** The bar that the composer stands on: the chat shows through. */
export function useComposerBar() {
  const { c, isDark } = useTheme();
  return {
    backgroundColor: isDark ? 'rgba(27,33,49,0.8)' : 'rgba(255,255,255,0.8)',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: c.hairline,
  };
}
