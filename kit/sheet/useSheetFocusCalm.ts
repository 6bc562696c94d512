import { useEffect, useState } from 'react';

import { calmField, focusedField } from '../text/focusedField';

/** The system gives a field its focus back when a sheet goes: now, or a moment later. */
function calmAfter(field: unknown) {
  const timers = [0, 250].map((wait) => setTimeout(() => calmField(field), wait));
  return () => timers.forEach(clearTimeout);
}

/** A field under a sheet keeps neither its focus nor the keyboard, while the sheet is open and after it. */
export function useSheetFocusCalm(open: boolean) {
  // Noted before the sheet is drawn: a field of its own may take the focus at once, and keeps it.
  const [noted, setNoted] = useState({ open: false, field: null as unknown });
  if (noted.open !== open) setNoted({ open, field: open ? focusedField() : noted.field });
  const { field } = noted;
  useEffect(() => {
    if (open) calmField(field);
    return !open && field ? calmAfter(field) : undefined;
  }, [open, field]);
}

/** The same for a sheet that exists only while it is open. */
export function useSheetFocusCalmMounted() {
  const [field] = useState(focusedField);
  useEffect(() => {
    calmField(field);
    return () => void calmAfter(field);
  }, [field]);
}
