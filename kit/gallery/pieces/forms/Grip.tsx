/*
 * Draws a handle of six dots, two columns of three. It takes no touches itself, so the row around
 * it must handle the dragging.
 */
import { View } from 'react-native';

import { useTheme } from '../../../theme/useTheme';

/**
 * The entries only set the count and serve as keys.
 */
const pair = [0, 1];
const dots = [0, 1, 2];

/** Shows that a row can be moved. */
export function Grip() {
  const { c } = useTheme();
  return (
    <View style={{ flexDirection: 'row', gap: 3, paddingHorizontal: 2 }}>
      {pair.map((column) => (
        <View key={column} style={{ gap: 3 }}>
          {dots.map((dot) => (
            <View key={dot} style={{ width: 3, height: 3, borderRadius: 1.5, backgroundColor: c.ink3 }} />
          ))}
        </View>
      ))}
    </View>
  );
}
