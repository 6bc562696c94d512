import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageGlow } from '@/kit/page/PageGlow';
import { usePaletteColor } from '@/kit/theme/useTheme';

import { WindowInsets } from '../tabs/windowInsets';

/** Hides what lies below a page, in the page's own colours. */
export function GlowFloor({ offset }: { offset?: number }) {
  const canvas = usePaletteColor((c) => c.canvas);
  const top = useContext(WindowInsets)?.top ?? 0;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: canvas, pointerEvents: 'none' }]}>
      <PageGlow shift={offset ?? top} bottom={false} />
    </View>
  );
}
