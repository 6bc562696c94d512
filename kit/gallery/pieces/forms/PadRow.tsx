import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useRowRoom } from '../../../forms/useRowRoom';

/** Any content, in line with the other rows of a selling form. */
export const PadRow = ({ children }: { children?: ReactNode }) => (
  <View style={useRowRoom(18, 10)}>{children}</View>
);
PadRow.fieldRow = true;
