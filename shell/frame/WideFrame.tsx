/*
 * Tells everything inside it that it stands in the shell, which lets useLayout give content the
 * full width of an expanded window.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InShellContext } from './useLayout';

export const WideFrame = ({ children }: { children: ReactNode }) => (
  <InShellContext.Provider value>
    <View style={{ flex: 1 }}>{children}</View>
  </InShellContext.Provider>
);
