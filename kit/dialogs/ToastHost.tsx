import { useEffect } from 'react';

import { useErrorText } from '@/core/api/useErrorText';

import { hideToast, useToasts } from './showToast';
import { Toast } from './Toast';
import { useBarBelowToasts, useToastTop } from './useToastsAt';

/** Draws the current toast above every screen and takes it away in time. */
export function ToastHost() {
  const shown = useToasts((state) => state.shown);
  const top = useToastTop();
  const above = useBarBelowToasts();
  const explain = useErrorText();
  useEffect(() => {
    if (!shown) return undefined;
    const timer = setTimeout(hideToast, shown.action ? 6000 : 3000);
    return () => clearTimeout(timer);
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
