import { useEffect, useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { appStateNow, onAppState } from '@/device/appState';
import { onKeyboard } from '@/device/window/keyboardEvents';
import { stepsThere } from '@/device/window/stepsThere';

import { hideToast, useToasts } from './showToast';
import { Toast } from './Toast';
import { useBarBelowToasts, useToastTop } from './useToastsAt';

/** What the keyboard covers of the window's foot: a phone leaves the window its height. */
function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const stops = [
      onKeyboard('keyboardWillShow', setHeight),
      onKeyboard('keyboardWillHide', () => setHeight(0)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
  return height;
}

/** Draws the current toast above every screen and takes it away in time. */
export function ToastHost() {
  const shown = useToasts((state) => state.shown);
  const top = useToastTop();
  const above = useBarBelowToasts() + useKeyboardHeight();
  const explain = useErrorText();
  useEffect(() => {
    if (!shown) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    function count() {
      // Many press "Save" and go to another app: what has failed meanwhile is there to read when they are back.
      if (timer || appStateNow() !== 'active') return;
      // What can be pressed stays long enough to be: it may be the only way back to one's own words.
      timer = setTimeout(hideToast, !shown?.action ? 3000 : stepsThere() ? 30_000 : 6000);
    }
    count();
    const stop = onAppState(count);
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [shown]);
  if (!shown) return null;
  const { action, text, ...card } = shown;
  const act = () => {
    hideToast();
    action?.run();
  };
  return (
    <Toast
      {...card}
      top={top}
      above={above}
      text={typeof text === 'string' ? text : explain(text)}
      action={action?.label}
      onAction={act}
      onClose={hideToast}
    />
  );
}
