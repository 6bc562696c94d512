import { useNavigationContainerRef } from 'expo-router';

interface Pages {
  key?: string;
  type?: string;
  routes: readonly { state?: Pages }[];
}

/**
 * Takes the pages that led to a sign-in out of the history, all but the first, which the next page replaces.
 * Back would otherwise open an invite a second time, or a form that only sends the person on again.
 */
export function useLeaveWayIn() {
  const navigation = useNavigationContainerRef();
  return () => {
    for (let pages: Pages | undefined = navigation.getRootState(); pages; pages = pages.routes[0]?.state)
      if (pages.type === 'stack' && pages.routes.length > 1)
        navigation.dispatch({ type: 'POP_TO_TOP', target: pages.key });
  };
}
