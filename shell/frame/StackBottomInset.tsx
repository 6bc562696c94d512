import { createContext, type ReactNode, useContext } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { OverPlacesContext } from '@/kit/layout/safeBottom';

/** The bottom inset of pages over the tabs, where the bar stands under them. */
export const StackBottomInset = createContext<number | null>(null);

export function BarInsets({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const bottom = useContext(StackBottomInset);
  return (
    <SafeAreaInsetsContext.Provider value={bottom === null ? insets : { ...insets, bottom }}>
      <OverPlacesContext value={bottom !== null}>{children}</OverPlacesContext>
    </SafeAreaInsetsContext.Provider>
  );
}
