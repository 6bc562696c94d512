import { useQueryClient } from '@tanstack/react-query';
import { type ImperativeRouter, useRouter } from 'expo-router';

import type { RouteTarget } from './pathOf';
import { prefetchFor } from './prefetchFor';

/** For a press that begins: by its end the first answers are on their way. */
export function usePrefetch() {
  const client = useQueryClient();
  return (target: RouteTarget) => prefetchFor(client, target, true);
}

/** The router, fetching ahead of each page it opens. */
export function useWarmRouter(): ImperativeRouter {
  const prefetch = usePrefetch();
  const router = useRouter();
  return {
    ...router,
    push: (href, options) => {
      prefetch(href as RouteTarget);
      router.push(href, options);
    },
    navigate: (href, options) => {
      prefetch(href as RouteTarget);
      router.navigate(href, options);
    },
  };
}
