import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** True where something below the page, such as the tab bar, already clears the bottom edge. */
export const BottomClearedContext = createContext(false);

/** True over the bar of places: the page's inset holds that bar's room, with air above it. */
export const OverPlacesContext = createContext(false);

/** True in a tab, whose insets already hold the room of the tab bar. */
export const InTabsContext = createContext(false);
export const useInTabs = () => useContext(InTabsContext);

export function useBottomCleared() {
  const inTabs = useInTabs();
  return useContext(BottomClearedContext) || inTabs;
}

/** The room that a page leaves at the window's bottom edge. */
export function useSafeBottom() {
  const { bottom } = useSafeAreaInsets();
  return useBottomCleared() ? 0 : bottom;
}

/** The padding under a bar of buttons. */
export const belowButtons = (safeBottom: number, gap: number) => safeBottom + gap;
