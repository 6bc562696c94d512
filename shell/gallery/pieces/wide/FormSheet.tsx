/*
 * Centres a dialog panel above a scrim that covers the parent. The scrim's empty handler takes
 * presses, so they neither reach the page behind nor close the form. Children render with
 * PopupContext set to 'sheet', which parts inside can read.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { PopupContext } from '@/kit/contexts';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

/** A form over the whole of a wide window. Its content brings the way out. */
export function FormSheet({ width = 560, children }: { width?: number; children?: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Pressable
        tabIndex={-1}
        aria-hidden
        style={[StyleSheet.absoluteFill, { backgroundColor: c.scrim }]}
        onPress={() => undefined}
      />
      <View role="dialog" aria-modal style={[styles.panel, { width, backgroundColor: c.popup }]}>
        <PopupContext.Provider value="sheet">{children}</PopupContext.Provider>
      </View>
    </View>
  );
}

/**
 * The panel's limits count within the layer's padding: in a parent 500 wide, the default 560
 * shrinks to 452.
 */
const styles = StyleSheet.create({
  layer: { zIndex: 40, alignItems: 'center', justifyContent: 'center', padding: 24 },
  panel: {
    maxWidth: '100%',
    maxHeight: '100%',
    overflow: 'hidden',
    borderRadius: radius.lg,
    borderCurve: 'continuous',
    boxShadow: '0 30px 80px -30px rgba(0,0,0,0.55)',
  },
});
