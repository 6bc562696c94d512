/*
 * Centres a box of fixed size above a dimmed backdrop, and reports a press outside it or a close
 * request through `onDismiss`, leaving it to the parent to unmount it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStrings } from '@/core/locale/useStrings';
import { FadeInScrim } from '@/kit/dialogs/FadeInScrim';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { PopIn } from '@/kit/motion/PopIn';
import { Press } from '@/kit/press/Press';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

/** A large window that carries a whole flow over the screen below. */
export function WindowDialog({ onDismiss, children }: { onDismiss: () => void; children: ReactNode }) {
  const { c } = useTheme();
  const { cancel } = useStrings().common;
  // The order of the layers matters: the pressable area covers the whole window above the scrim,
  // and the box comes last, so that touches on its content do not dismiss it.
  return (
    <ModalWindow open animation="fade" onClose={onDismiss}>
      <View style={styles.window}>
        <FadeInScrim style={[StyleSheet.absoluteFill, styles.scrim]} />
        <Press
          role="button"
          aria-label={cancel}
          feel="none"
          onPress={onDismiss}
          style={StyleSheet.absoluteFill}
        />
        <PopIn style={[styles.box, { borderColor: c.line, backgroundColor: c.bg }]}>{children}</PopIn>
      </View>
    </ModalWindow>
  );
}

/**
 * The box shrinks with the window: at a width of 360 it is 360 wide instead of 440. Hidden
 * overflow cuts the content to the rounded corners.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  scrim: { backgroundColor: 'rgba(0,0,0,0.35)' },
  box: {
    width: 440,
    height: 680,
    maxWidth: '100%',
    maxHeight: '100%',
    borderWidth: 1,
    borderRadius: radius.lg,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
});
