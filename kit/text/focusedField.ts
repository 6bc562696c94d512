import { Keyboard, TextInput } from 'react-native';

/** The text field that has the focus now. */
export const focusedField = (): unknown => TextInput.State.currentlyFocusedInput();

/** Takes the focus from this field, if it still has it, and the keyboard with it. */
export function calmField(field: unknown) {
  const now = TextInput.State.currentlyFocusedInput();
  if (!now || now !== field) return;
  now.blur();
  Keyboard.dismiss();
}
