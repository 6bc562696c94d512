import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';

import { useLeaveQuestion } from './useLeaveQuestion';

interface LeaveGuardOptions {
  /** The form does not count as changed, for example while it loads. */
  disabled?: boolean;
  /** There is something to lose before anything was changed. */
  unsaved?: boolean;
  /** Offered beside leaving. If it fails the form stays, and it is for the form to say why. */
  onSaveDraft?: () => unknown;
}

/** A value that cannot be written down never changes. */
function snapshot(value: unknown) {
  try {
    return JSON.stringify(value) ?? '';
  } catch {
    return '';
  }
}

/**
 * Asks before a form with unsaved changes is left. `release` stops asking, just before the form closes itself;
 * `rebase` takes the values that were sent for the saved ones, or those that stand there now. A sheet closes through
 * `leave`.
 */
export function useLeaveGuard(
  current: unknown,
  { disabled = false, unsaved = false, onSaveDraft }: LeaveGuardOptions = {},
) {
  const words = useStrings().leaveForm;
  const now = snapshot(current);
  // Null until the next drawing, which also has what was set together with `rebase`.
  const [baseline, setBaseline] = useState<string | null>(now);
  if (baseline === null) setBaseline(now);
  const dirty = !disabled && (unsaved || (baseline !== null && now !== baseline));

  const { release, hold, leave } = useLeaveQuestion(dirty, ({ go, stay }) => {
    const save = () => void Promise.resolve().then(onSaveDraft).then(go, stay);
    showAlert(words.title, onSaveDraft ? words.bodyDraft : words.body, [
      { text: words.keep, style: 'cancel', onPress: stay },
      ...(onSaveDraft ? [{ text: words.saveDraft, onPress: save }] : []),
      { text: words.leave, style: 'destructive', onPress: go },
    ]);
  });

  function rebase(sent?: unknown) {
    hold();
    setBaseline(sent === undefined ? null : snapshot(sent));
  }

  return { dirty, release, rebase, leave };
}
