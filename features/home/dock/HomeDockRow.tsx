import { createContext, type ReactNode, use, useEffect } from 'react';
import { View } from 'react-native';

import type { DockApi, DockConfig } from './useHomeDock';

export const HomeDockProvider = createContext<DockApi | null>(null);

/** The row from which on the bar stays at the top. */
export function HomeDockRow({ list, byId, top, children }: DockConfig & { children: ReactNode }) {
  const { register, rowRef, measureRow } = use(HomeDockProvider) ?? {};
  useEffect(() => {
    register?.({ list, byId, top });
    return () => register?.(null);
  }, [register, list, byId, top]);
  if (!register) return children;
  return (
    <View ref={rowRef} collapsable={false} onLayout={measureRow}>
      {children}
    </View>
  );
}
