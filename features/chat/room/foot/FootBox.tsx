import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { belowButtons } from '@/kit/layout/safeBottom';
import { space } from '@/kit/theme/sizes';

/** Holds what stands in the composer's place. */
export function FootBox({ backgroundColor, children }: { backgroundColor?: string; children: ReactNode }) {
  const paddingBottom = belowButtons(useSafeAreaInsets().bottom, space[3]);
  return <View style={[styles.box, { paddingBottom, backgroundColor }]}>{children}</View>;
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    paddingTop: space[2],
    paddingHorizontal: space[3],
  },
});
