import { useEffect } from 'react';

import { hideToast, useToasts } from './showToast';
import { Toast } from './Toast';

/** Draws the current toast above every screen and takes it away in time. */
export function ToastHost() {
  const shown = useToasts((state) => state.shown);
  useEffect(() => {
    if (!shown) return undefined;
    const timer = setTimeout(hideToast, shown.action ? 6000 : 3000);
    return () => clearTimeout(timer);
  }, [shown]);
  if (!shown) return null;
  const { action, ...card } = shown;
  const act = () => {
    hideToast();
    action?.run();
  };
  return <Toast {...card} action={action?.label} onAction={act} onClose={hideToast} />;
}
