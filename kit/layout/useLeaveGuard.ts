import { useNavigation, usePreventRemove } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';

import { registerLeaveAsker } from './leaveAskers';

interface LeaveGuardOptions {
  /** The form does not count as changed, for example while it loads. */
  disabled?: boolean;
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
 * `rebase` takes the values as they are now for the saved ones. A sheet closes through `leave`.
 */
export function useLeaveGuard(current: unknown, { disabled = false, onSaveDraft }: LeaveGuardOptions = {}) {
  const words = useStrings().leaveForm;
  const navigation = useNavigation();
  const now = snapshot(current);
  // Null until the next drawing, which also has what was set together with `rebase`.
  const [baseline, setBaseline] = useState<string | null>(now);
  if (baseline === null) setBaseline(now);
  const dirty = !disabled && baseline !== null && now !== baseline;
  const [released, setReleased] = useState(false);
  // The leave that follows a release comes before the next drawing.
  const passes = useRef(false);
  const waiting = useRef<(() => void) | null>(null);

  const stopPreventing = usePreventRemove(dirty && !released, ({ repeat }) => ask(repeat));

  function release() {
    passes.current = true;
    setReleased(true);
    stopPreventing();
  }

  function rebase() {
    passes.current = false;
    setReleased(false);
    setBaseline(null);
  }

  function ask(leave: () => void) {
    const isAsking = waiting.current !== null;
    waiting.current = leave;
    if (isAsking) return;
    const stay = () => void (waiting.current = null);
    const go = () => {
      const last = waiting.current;
      stay();
      release();
      last?.();
    };
    const save = () => void Promise.resolve().then(onSaveDraft).then(go, stay);
    showAlert(words.title, onSaveDraft ? words.bodyDraft : words.body, [
      { text: words.keep, style: 'cancel', onPress: stay },
      ...(onSaveDraft ? [{ text: words.saveDraft, onPress: save }] : []),
      { text: words.leave, style: 'destructive', onPress: go },
    ]);
  }

  const takesOver = useEffectEvent((leave: () => void) => {
    if (passes.current || !dirty || !navigation.isFocused()) return false;
    ask(leave);
    return true;
  });
  useEffect(() => registerLeaveAsker((leave) => takesOver(leave)), []);

  const leave = (go: () => void) => (dirty && !passes.current ? ask(go) : go());

  return { dirty, release, rebase, leave };
}
