import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageGlow } from '@/kit/page/PageGlow';
import { useTheme } from '@/kit/theme/useTheme';

/** The ground of one tab. */
export function SceneCanvas({ top, children }: { top: number; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: c.canvas, paddingTop: top }]}>
      <PageGlow />
      {children}
    </View>
  );
}
