import { onlineManager, QueryClient } from '@tanstack/react-query';

import { refetchOnFocus } from '@/core/realtime/focusGate';
import { installQueryMemoryLimits } from '@/core/warm/queryMemory';
import { installWarmUp } from '@/core/warm/warmQueue';
import { useConnectivity } from '@/device/connectivity';

import { applyFreshStateRule } from './freshState';
import { FRESH_MS } from './persistedCache';
import { readAgainAfresh } from './readAgainAfresh';
import { readWhenReached } from './readWhenReached';
import { retryDelay, shouldRetry } from './retry';
import { shareRows } from './shareRows';
import { installTellTogether } from './tellTogether';

/**
 * The server data of the whole app. Reads and writes are always tried: without network they fail and say so,
 * where a read that waits for the network would show its skeleton for ever.
 */
export const queryClient = applyFreshStateRule(
  new QueryClient({
    defaultOptions: {
      queries: {
        staleTime: FRESH_MS,
        gcTime: Infinity,
        networkMode: 'always',
        retry: shouldRetry,
        retryDelay,
        refetchOnReconnect: true,
        refetchOnWindowFocus: refetchOnFocus,
        structuralSharing: shareRows,
      },
      mutations: { networkMode: 'always' },
    },
  }),
);

/** By itself the package hears of the network in browsers only, and takes it for granted at the start. */
onlineManager.setEventListener((setOnline) => {
  setOnline(!useConnectivity.getState().offline);
  return useConnectivity.subscribe(({ offline }) => setOnline(!offline));
});

installTellTogether();
readAgainAfresh(queryClient);
readWhenReached(queryClient);
installQueryMemoryLimits(queryClient);
installWarmUp(queryClient);
