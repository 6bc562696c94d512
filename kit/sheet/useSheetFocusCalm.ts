import { useEffect, useRef } from 'react';

import { calmField, focusedField } from '../text/focusedField';

/** The system gives a field its focus back when a sheet goes: now, or a moment later. */
function calmAfter(field: unknown) {
  const timers = [0, 250].map((wait) => setTimeout(() => calmField(field), wait));
  return () => timers.forEach(clearTimeout);
}

/** A field under a sheet keeps neither its focus nor the keyboard, while the sheet is open and after it. */
export function useSheetFocusCalm(open: boolean) {
  const under = useRef<unknown>(null);
  useEffect(() => {
    if (open) {
      under.current = focusedField();
      calmField(under.current);
      return undefined;
    }
    const field = under.current;
    under.current = null;
    return field ? calmAfter(field) : undefined;
  }, [open]);
}

/** The same for a sheet that exists only while it is open. */
export function useSheetFocusCalmMounted() {
  useEffect(() => {
    const field = focusedField();
    calmField(field);
    return () => void calmAfter(field);
  }, []);
}
