import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ToastHost } from './ToastHost';

interface ModalWindowProps {
  open: boolean;
  /** The system's back, or Escape. */
  onClose: () => void;
  animation?: 'none' | 'fade' | 'slide';
  children?: ReactNode;
}

/** A window over the whole app, with insets and toasts of its own. */
export const ModalWindow = ({ open, onClose, animation = 'none', children }: ModalWindowProps) => (
  <Modal
    transparent
    visible={open}
    animationType={animation}
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={onClose}
  >
    <SafeAreaProvider>
      {children}
      <ToastHost />
    </SafeAreaProvider>
  </Modal>
);
