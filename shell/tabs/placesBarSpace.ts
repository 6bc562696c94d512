import { useSafeAreaInsets } from 'react-native-safe-area-context';

const bottomOf = (safeBottom: number) => Math.max(safeBottom + 4, 14);

/** How high the floating bar stands over the window's edge. */
export const usePlacesBarBottom = () => bottomOf(useSafeAreaInsets().bottom);

/** The room that content leaves for the bar. */
export const usePlacesBarSpace = () => Math.max(120, bottomOf(useSafeAreaInsets().bottom) + 66 + 32);
