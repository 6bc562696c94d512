import { focusManager, type Query, type QueryClient } from '@tanstack/react-query';

import { isUnreached } from '@/core/api/isUnreached';
import { useConnection } from '@/core/realtime/connection';

const FIRST_MS = 10_000;
const LONGEST_MS = 60_000;

const isUnanswered = ({ state }: Query) => state.fetchStatus === 'idle' && isUnreached(state.error);

/**
 * On the move a phone often thinks itself online while nothing gets through. What is on screen and got no answer is
 * read again by itself: when the live connection is back, and after growing waits while it holds.
 */
export function readWhenReached(client: QueryClient) {
  const unanswered = { type: 'active', predicate: isUnanswered } as const;
  let waitMs = FIRST_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function readAgain() {
    clearTimeout(timer);
    timer = undefined;
    if (focusManager.isFocused() && useConnection.getState().connected)
      void client.refetchQueries(unanswered);
  }
  client.getQueryCache().subscribe(({ type, query }) => {
    if (type !== 'updated' || timer || !isUnanswered(query) || !query.isActive()) return;
    timer = setTimeout(readAgain, waitMs);
    waitMs = Math.min(2 * waitMs, LONGEST_MS);
  });
  // What was given up while nobody looked, too.
  focusManager.subscribe((isFocused) => isFocused && readAgain());
  useConnection.subscribe(({ connected }) => {
    if (!connected) return;
    waitMs = FIRST_MS;
    readAgain();
  });
}
