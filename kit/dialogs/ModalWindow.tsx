import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Modal, Platform, StyleSheet, TextInput, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { HeldAsOne } from '../press/heldAsOne';
import { SecondTapCover, useCoverOnClose } from '../press/SecondTapCover';
import { ToastHost } from './ToastHost';

interface ModalWindowProps {
  open: boolean;
  /** What a screen reader calls the window. */
  label?: string;
  /** The system's back, or Escape. */
  onClose: () => void;
  animation?: 'none' | 'fade' | 'slide';
  /** Fills the window like a page: whoever goes back twice means both. */
  isPage?: boolean;
  children?: ReactNode;
}

/**
 * Android keeps the keyboard down for a field that took the focus before its window was there: it takes it once more.
 * A field on the page behind is left alone.
 */
function useKeyboardFor(open: boolean) {
  const behind = useRef<ReturnType<typeof TextInput.State.currentlyFocusedInput>>(null);
  useLayoutEffect(() => {
    if (Platform.OS === 'android' && open) behind.current = TextInput.State.currentlyFocusedInput();
  }, [open]);
  return () => {
    const field = Platform.OS === 'android' ? TextInput.State.currentlyFocusedInput() : null;
    if (!field || field === behind.current) return;
    // Its window is drawn by now, but has the focus only a moment later.
    setTimeout(() => {
      if (TextInput.State.currentlyFocusedInput() !== field) return;
      field.blur();
      field.focus();
    }, 150);
  };
}

/** A window over the whole app, with insets and toasts of its own. */
export function ModalWindow({
  open,
  label,
  onClose,
  animation = 'none',
  isPage = false,
  children,
}: ModalWindowProps) {
  const onShow = useKeyboardFor(open);
  const noteTouch = useCoverOnClose(open && !isPage);
  // While a browser shows another page, the end of a fade may get lost: a closed window would stay, unseen, and keep the focus.
  if (Platform.OS === 'web' && !open) return null;
  return (
    <Modal
      transparent
      aria-label={label}
      visible={open}
      animationType={animation}
      statusBarTranslucent
      navigationBarTranslucent
      onShow={onShow}
      onRequestClose={onClose}
    >
      <SafeAreaProvider>
        {/* A browser puts the focus on the first thing that takes it: the window itself, not its first button. */}
        <View tabIndex={-1} style={styles.window} onStartShouldSetResponderCapture={noteTouch}>
          <HeldAsOne value={undefined}>{children}</HeldAsOne>
        </View>
        <ToastHost />
        <SecondTapCover />
      </SafeAreaProvider>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, outlineWidth: 0 } });
