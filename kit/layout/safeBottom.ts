import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** True where something below the page, such as the tab bar, already clears the bottom edge. */
export const BottomClearedContext = createContext(false);

/** The room that a page leaves at the window's bottom edge. */
export function useSafeBottom() {
  const { bottom } = useSafeAreaInsets();
  return useContext(BottomClearedContext) ? 0 : bottom;
}
