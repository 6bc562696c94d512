import { useNavigationContainerRef } from 'expo-router';

interface Pages {
  key?: string;
  index?: number;
  routes: readonly { state?: Pages }[];
}

/**
 * Takes the pages that led to a sign-in out of the history, all but the first, which the next page replaces.
 * Back would otherwise open an invite a second time, or a form that only sends the person on again.
 */
export function useLeaveWayIn() {
  const navigation = useNavigationContainerRef();
  const toFirst = (pages: Pages | undefined) => {
    if (!pages) return;
    const { key, index = 0, routes } = pages;
    toFirst(routes[0]?.state);
    // At once: what waits in the router's queue is dropped with the sign-in pages that asked for it.
    if (index > 0) navigation.dispatchSync({ type: 'POP_TO_TOP', target: key });
  };
  return () => toFirst(navigation.getRootState());
}
