import type { KeyboardTypeOptions } from 'react-native';

export const digitsOnly = (text: string) => text.replace(/[^0-9]/g, '');

type Change = (text: string) => void;

/** A number pad is only a wish: browsers let letters in, and anything can be pasted. */
export function countChange(keyboardType: KeyboardTypeOptions | undefined, onChangeText: Change | undefined) {
  if (keyboardType !== 'number-pad' || !onChangeText) return onChangeText;
  return (text: string) => onChangeText(digitsOnly(text));
}

export function toCount(text: string | null | undefined): number | null {
  const digits = digitsOnly(text ?? '');
  return digits ? Number(digits) : null;
}
