import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { navRoom } from './sheetRoom';

/** Ends a sheet without a footer above the system's navigation. */
export function NavPad({ padded = false }: { padded?: boolean }) {
  const height = navRoom(useSafeAreaInsets().bottom, padded);
  return height > 0 ? <View style={{ height }} /> : null;
}
