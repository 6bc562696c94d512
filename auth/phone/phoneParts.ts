/** A phone number as a field holds it. */
export interface PhoneParts {
  /** Two letters, as in "IN". */
  country: string;
  /** The part after the country's code, written the way people there write it. */
  national: string;
}

export const DEFAULT_COUNTRY = 'IN';
export const NO_PHONE: PhoneParts = { country: DEFAULT_COUNTRY, national: '' };

/** The digits that may stay of what was typed. Indian numbers have ten, and people often write a 0 before them. */
export function capDigits(country: string, text: string) {
  const digits = text.replace(/\D/g, '');
  return country === DEFAULT_COUNTRY ? digits.replace(/^0+/, '').slice(0, 10) : digits.slice(0, 15);
}
