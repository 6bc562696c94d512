import { View } from 'react-native';

import type { KeyboardPaddedProps } from './KeyboardPadded';

/** A browser lifts the page by itself. */
export const useKeyboardPadding = (closed: number, _open: number) => ({ paddingBottom: closed });

export const KeyboardPadded = ({ closed, open, style, children, onLayout }: KeyboardPaddedProps) => (
  <View style={[style, useKeyboardPadding(closed, open)]} onLayout={onLayout}>
    {children}
  </View>
);
