import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Two fields side by side; each sets its own width. */
export const FieldPair = ({ children }: { children?: ReactNode }) => (
  <View style={{ flexDirection: 'row' }}>{children}</View>
);
FieldPair.fieldRow = true;
