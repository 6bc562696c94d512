/** A phone number as a field holds it. */
export interface PhoneParts {
  /** Two letters, as in "IN". */
  country: string;
  /** The part after the country's code, written the way people there write it. */
  national: string;
}

export const DEFAULT_COUNTRY = 'IN';
export const NO_PHONE: PhoneParts = { country: DEFAULT_COUNTRY, national: '' };

/**
 * The digits that may stay of what was typed. Indian numbers have ten; people write a 0 before them, and lists 91:
 * cut off at the end, such a number would be a stranger's.
 */
export function capDigits(country: string, text: string) {
  const digits = text.replace(/\D/g, '');
  if (country !== DEFAULT_COUNTRY) return digits.slice(0, 15);
  return digits
    .replace(/^0+/, '')
    .replace(/^91(?=\d{10}$)/, '')
    .slice(0, 10);
}
