import { isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';

import { flatChildren } from '../page/flatChildren';

/** Two cells that share one row of a form. */
export function FormPair({ children }: { children: ReactNode }) {
  return (
    <View style={{ flexDirection: 'row', gap: 12 }}>
      {flatChildren(children)
        .filter(isValidElement)
        .map((child) => (
          <View key={child.key} style={{ flex: 1, minWidth: 0 }}>
            {child}
          </View>
        ))}
    </View>
  );
}
FormPair.fieldRow = true;
