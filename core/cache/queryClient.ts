import { QueryClient } from '@tanstack/react-query';

import { refetchOnFocus } from '@/core/realtime/focusGate';
import { installQueryMemoryLimits } from '@/core/warm/queryMemory';
import { installWarmUp } from '@/core/warm/warmQueue';

import { applyFreshStateRule } from './freshState';
import { FRESH_MS } from './persistedCache';
import { readAgainAfresh } from './readAgainAfresh';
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

installTellTogether();
readAgainAfresh(queryClient);
installQueryMemoryLimits(queryClient);
installWarmUp(queryClient);
