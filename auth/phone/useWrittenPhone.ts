import { useEffect } from 'react';

import { loadPhoneNumbers, usePhoneNumbers } from './usePhoneNumbers';

/** A stored number as people read it; for a moment as it is stored. */
export function useWrittenPhone(phone: string | null | undefined) {
  const numbers = usePhoneNumbers();
  useEffect(() => {
    if (phone) loadPhoneNumbers().catch(() => undefined);
  }, [phone]);
  return numbers?.formatPhone(phone) ?? phone ?? '';
}
