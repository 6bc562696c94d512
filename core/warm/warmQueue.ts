import type { QueryClient } from '@tanstack/react-query';

import { dropSteps } from '@/core/cache/dropAccount';
import { launchGate } from '@/core/launch/launchGate';
import { appStateNow, onAppState } from '@/device/appState';

import { createWarmQueue } from './createWarmQueue';
import { MAX_INACTIVE, unwatchedCount } from './queryMemory';
import { markWarmed } from './warmed';
import type { WarmItem } from './WarmItem';

let client: QueryClient | undefined;

/** The app's queue of work ahead of use. */
export const warmQueue = createWarmQueue({
  launching: () => !launchGate.isOpen(),
  background: () => appStateNow() !== 'active',
  saveData: () => false,
  lowBattery: () => false,
  cacheFull: () => client !== undefined && unwatchedCount(client) >= MAX_INACTIVE - 15,
});

launchGate.onOpen(warmQueue.poke);
dropSteps.warmQueue = warmQueue.reset;

/** The person is using the app: work ahead waits until they are still again. */
export const noteWarmActivity = () => warmQueue.activity();

/** Tells the queue whose cache it fills. */
export function installWarmUp(queryClient: QueryClient) {
  client = queryClient;
  onAppState(warmQueue.poke);
}

/** A job that fills the query cache. What it leaves there is the first to go until a screen shows it. */
export function dataItem(name: string, href: string | undefined, job: () => unknown): WarmItem {
  const run = async () => {
    const cache = client?.getQueryCache();
    const before = new Set(cache?.getAll().map((query) => query.queryHash));
    try {
      await job();
    } finally {
      const fetched = (cache?.getAll() ?? []).filter(
        (query) => !before.has(query.queryHash) && query.getObserversCount() === 0,
      );
      markWarmed(fetched.map((query) => query.queryHash));
    }
  };
  return { key: `data:${name}`, kind: 'data', href, run };
}
