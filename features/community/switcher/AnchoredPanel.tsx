/*
 * Shows its children in a modal panel placed by the opener's frame in the window, over a scrim
 * that closes it when pressed. The place is worked out again on each render from the current
 * window size, so it follows a resize, and content taller than the room left scrolls inside.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { PopIn } from '@/kit/motion/PopIn';
import { MENU_EDGE } from '@/kit/sheet/menuPlace';
import { useTheme } from '@/kit/theme/useTheme';
import type { Spot } from '@/shell/covers/CoverSwitch';

interface AnchoredPanelProps {
  label: string;
  anchor: Spot | null;
  width: number;
  onClose: () => void;
  children: ReactNode;
}

/** Floats under what opened it, in the middle of the window when that is gone. */
export function AnchoredPanel({ label, anchor, width: wanted, onClose, children }: AnchoredPanelProps) {
  const { c } = useTheme();
  const { close } = useStrings().uiKit;
  const window = useWindowDimensions();
  const width = Math.min(wanted, window.width - 2 * MENU_EDGE);
  const x = anchor ? anchor.x : (window.width - width) / 2;
  // Keeps the panel off both side edges. With a window 1000 wide, a panel of 400 and an opener at
  // x 900, left becomes 600 less `MENU_EDGE`.
  const left = Math.max(MENU_EDGE, Math.min(x, window.width - width - MENU_EDGE));
  // Starts 8 below the opener, but no lower than the middle of the window, so that there is height
  // left for the content. In a window 800 high, an opener at y 700 that is 40 high gives min(748,
  // 400) = 400.
  const top = Math.min(anchor ? anchor.y + anchor.height + 8 : 72, window.height / 2);
  const place = { left, top, width, maxHeight: window.height - top - MENU_EDGE };
  return (
    <ModalWindow open label={label} onClose={onClose}>
      <Pressable
        role="button"
        aria-label={close}
        tabIndex={-1}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, { backgroundColor: c.scrim }]}
      />
      <PopIn style={[styles.panel, place, { backgroundColor: c.canvas }]}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      </PopIn>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    borderRadius: 28,
    borderCurve: 'continuous',
    overflow: 'hidden',
    boxShadow: '0 30px 80px -30px rgba(0,0,0,0.55)',
  },
  content: { padding: 12, paddingTop: 16 },
});
