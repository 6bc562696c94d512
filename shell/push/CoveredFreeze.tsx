import { useIsFocused } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { type ReactNode, Suspense, use, useEffect, useState } from 'react';

const FREEZE_DELAY_MS = 600;

/** Routes through which the page beneath can still be seen. */
export const SEE_THROUGH_ROUTES: ReadonlySet<string> = new Set(['growth/payment-failed']);

const forever = new Promise<never>(() => undefined);
const Frozen = () => use(forever);

/** Whether another page lies over the screen around, one through which it cannot be seen. */
export function useIsCovered() {
  const top = useNavigationState((state) => state.routes[state.index]?.name ?? '');
  return !useIsFocused() && !SEE_THROUGH_ROUTES.has(top.replace(/^community\/\[id\]\//, ''));
}

/**
 * Stops a page from drawing while another one lies over it. It keeps its state; but the router would take a frozen
 * navigator for one that is gone, and begin it anew.
 */
export function CoveredFreeze({ covered, children }: { covered: boolean; children: ReactNode }) {
  const [waited, setWaited] = useState(false);
  useEffect(() => {
    if (!covered) return undefined;
    const timer = setTimeout(() => setWaited(true), FREEZE_DELAY_MS);
    return () => {
      clearTimeout(timer);
      setWaited(false);
    };
  }, [covered]);
  return (
    <Suspense fallback={null}>
      {covered && waited ? <Frozen /> : null}
      {children}
    </Suspense>
  );
}
