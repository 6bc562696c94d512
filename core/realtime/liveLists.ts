import type { Query, QueryKey } from '@tanstack/react-query';

import { ruleOf } from '@/core/cache/keyRules';

/** The lists that live events keep up to date. */
export function isLiveKey(key: QueryKey) {
  const [first, , third] = key;
  if (first === 'groups') return third === 'messages';
  return first === 'messages' ? third === 'comments' : Boolean(ruleOf(key)?.live);
}

export const refetchOnReconnect = (query: Query) =>
  isLiveKey(query.queryKey) && query.state.fetchStatus !== 'fetching';

/** Tells a connection that came back, and may have missed events, from the first one after sign-in. */
export function reconnectTracker() {
  let connected = false;
  let everConnected = false;
  return {
    note(next: boolean) {
      const isBack = next && !connected && everConnected;
      connected = next;
      everConnected ||= next;
      return isBack;
    },
    /** The first one comes late: what happened until then was missed, too. */
    beLate() {
      everConnected = true;
    },
    reset() {
      connected = false;
      everConnected = false;
    },
  };
}

export const reconnects = reconnectTracker();
