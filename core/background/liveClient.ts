import type { QueryClient } from '@tanstack/react-query';

let live: QueryClient | undefined;

/** Lends the running app's server data to background work, or takes it back. */
export const setLiveClient = (client?: QueryClient) => {
  live = client;
};

export const liveClient = () => live;
