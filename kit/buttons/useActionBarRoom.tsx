import { View } from 'react-native';

import { useActionBarHeight } from './actionBarHeight';

/** `onLayout` goes to the bar, `spacer` to the end of the body that scrolls under it. */
export function useActionBarRoom() {
  const { onLayout, room } = useActionBarHeight();
  return { onLayout, spacer: <View style={{ height: room }} /> };
}
