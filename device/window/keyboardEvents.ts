import { KeyboardEvents } from 'react-native-keyboard-controller';

type KeyboardMoment = 'keyboardWillShow' | 'keyboardDidShow' | 'keyboardWillHide' | 'keyboardDidHide';

/** Tells when the keyboard comes and goes, and how high it is. */
export function onKeyboard(moment: KeyboardMoment, listener: (height: number) => void): () => void {
  const subscription = KeyboardEvents.addListener(moment, ({ height }) => listener(height));
  return () => subscription.remove();
}
