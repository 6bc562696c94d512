import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ONE_COLUMN_MAX, useWideKind, type WideKind } from '../../../layout/windowKind';

/** No window puts a detail page's main part beside another of the same weight. */
export const isTwoColumn = (_kind: WideKind) => false;

export const useDetailKind = useWideKind;

export const WideColumn = ({ children }: { children?: ReactNode }) => (
  <View style={{ width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center' }}>{children}</View>
);
