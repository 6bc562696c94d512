import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';

import { DEFAULT_COUNTRY, NO_PHONE, type PhoneParts } from './phoneParts';
import { loadPhoneNumbers } from './usePhoneNumbers';

/**
 * Without the numbering plans, which a bad network can hold back, ten digits make an Indian number, unless the "+" of
 * another country stands before them.
 */
function plainNumber({ country, national }: PhoneParts) {
  const digits = national.replace(/^\+91/, '').replaceAll(/[^\d+]/g, '');
  return { phone: `+91${digits}`, valid: country === DEFAULT_COUNTRY && /^\d{10}$/.test(digits) };
}

export type PhoneEntry = ReturnType<typeof usePhoneEntry>;

/** A phone number on its way into a form: what its field needs, and the check before it is sent. */
export function usePhoneEntry(stored: Partial<PhoneParts> = {}) {
  const { phoneBad, phoneWrong } = useStrings().signIn;
  const [value, setValue] = useState<PhoneParts>({ ...NO_PHONE, ...stored });
  const [wrong, setWrong] = useState(false);
  const digits = value.national.replace(/\D/g, '').length;
  return {
    field: {
      value,
      onChange: (next: PhoneParts) => {
        setWrong(false);
        setValue(next);
      },
      error: wrong ? (value.country === DEFAULT_COUNTRY && digits !== 10 ? phoneBad : phoneWrong) : null,
    },
    filled: value.national !== '',
    /** The whole number, or null with the field marked when there can be no such number. */
    check: async () => {
      const { phone, valid } = await loadPhoneNumbers().then(
        ({ toE164 }) => toE164(value),
        () => plainNumber(value),
      );
      setWrong(!valid);
      return valid ? phone : null;
    },
  };
}
