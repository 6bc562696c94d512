import type { ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { HeldAsOne } from '../press/heldAsOne';
import { ToastHost } from './ToastHost';

interface ModalWindowProps {
  open: boolean;
  /** What a screen reader calls the window. */
  label?: string;
  /** The system's back, or Escape. */
  onClose: () => void;
  animation?: 'none' | 'fade' | 'slide';
  children?: ReactNode;
}

/** A window over the whole app, with insets and toasts of its own. */
export const ModalWindow = ({ open, label, onClose, animation = 'none', children }: ModalWindowProps) => (
  <Modal
    transparent
    aria-label={label}
    visible={open}
    animationType={animation}
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={onClose}
  >
    <SafeAreaProvider>
      {/* A browser puts the focus on the first thing that takes it: the window itself, not its first button. */}
      <View tabIndex={-1} style={styles.window}>
        <HeldAsOne value={undefined}>{children}</HeldAsOne>
      </View>
      <ToastHost />
    </SafeAreaProvider>
  </Modal>
);

const styles = StyleSheet.create({ window: { flex: 1, outlineWidth: 0 } });
