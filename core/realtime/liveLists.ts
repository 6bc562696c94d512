import type { Query, QueryKey } from '@tanstack/react-query';

const LIVE_UNDER_ME = ['groups', 'dm-threads', 'communities', 'notifications'];
const LIVE_IN_COMMUNITY = ['groups', 'dm', 'inbox'];

/** The lists that live events keep up to date. */
export function isLiveKey([first, second, third]: QueryKey) {
  if (first === 'groups') return third === 'messages';
  if (first === 'messages') return third === 'comments';
  if (first === 'me') return LIVE_UNDER_ME.includes(String(second));
  return first === 'communities' && LIVE_IN_COMMUNITY.includes(String(third));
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
    reset() {
      connected = false;
      everConnected = false;
    },
  };
}

export const reconnects = reconnectTracker();
