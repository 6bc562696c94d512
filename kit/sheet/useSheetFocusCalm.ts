import { useEffect, useState } from 'react';

import { calmField, focusedField } from '../text/focusedField';

/** By then a sheet has gone, and the system has given the focus back. */
const GONE_MS = 320;
let wantedUntil = 0;

/** Puts the cursor into a field, also when that is asked from a sheet that is still closing. */
export function focusPastSheet(field: { focus: () => void } | null) {
  wantedUntil = Date.now() + GONE_MS;
  const timers = [0, 60, GONE_MS].map((wait) => setTimeout(() => focusedField() || field?.focus(), wait));
  field?.focus();
  return () => timers.forEach(clearTimeout);
}

/** The system gives a field its focus back when a sheet goes: now, or a moment later. */
function calmAfter(field: unknown) {
  const closedAt = Date.now();
  const calm = () => wantedUntil < closedAt && calmField(field);
  const timers = [0, 250].map((wait) => setTimeout(calm, wait));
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
