import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useToastsAt } from '../dialogs/useToastsAt';

/** A sheet that rises from the bottom leaves only the top of the window free. */
export function useToastsAboveSheet() {
  useToastsAt(useSafeAreaInsets().top + 6);
}
