import type { KeyboardTypeOptions, TextInputProps } from 'react-native';

/** Hindi keyboards for computers, and the number pads of some phones, type ० to ९. Fields for numbers would drop them. */
export const plainDigits = (text: string) =>
  text.replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)));

const FOR_NUMBERS = new Set([
  'number-pad',
  'decimal-pad',
  'numeric',
  'phone-pad',
  'numbers-and-punctuation',
  'decimal',
  'tel',
]);

export const takesNumbers = ({ keyboardType, inputMode }: TextInputProps) =>
  FOR_NUMBERS.has(keyboardType ?? '') || FOR_NUMBERS.has(inputMode ?? '');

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
