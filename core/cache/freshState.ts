import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { ruleOf } from './keyRules';

export const MONEY_STALE_MS = 15_000;

/** An old balance or an order that has moved on costs people money: these answers never rest for long. */
export const FRESH_STATE_OPTIONS = {
  staleTime: MONEY_STALE_MS,
  refetchOnMount: true,
  refetchOnWindowFocus: true,
  refetchOnReconnect: 'always',
} as const;

const OF_WORK = new Set<unknown>(['inbox', 'request']);
const DEEPER = new Set<unknown>([
  'booking',
  'buyers',
  'fees',
  'invoices',
  'my-orders',
  'orders',
  'quote',
  'refund-requests',
  'returns',
  'refunds',
  'payments',
]);

export function isFreshStateKey(key: QueryKey) {
  if (ruleOf(key)?.money) return true;
  const [root, , third, ...rest] = key;
  if (root !== 'communities' || typeof third !== 'string') return false;
  return third === 'work' ? OF_WORK.has(rest[0]) : rest.slice(0, 3).some((part) => DEEPER.has(part));
}

const isShop = (key: QueryKey) =>
  key.length === 4 && key[0] === 'communities' && key[2] === 'market' && key[3] === 'shop';

export const isAlwaysRefetchKey = (key: QueryKey) => isFreshStateKey(key) || isShop(key);

interface Wishes {
  queryKey: QueryKey;
  staleTime?: unknown;
  refetchOnMount?: unknown;
}

/** Whoever asks for the record as it stands now still gets it, however young the last answer is. */
export const withFreshState = <Options extends Wishes>(options: Options): Options =>
  isAlwaysRefetchKey(options.queryKey)
    ? {
        ...options,
        ...FRESH_STATE_OPTIONS,
        ...(options.staleTime === 0 && { staleTime: 0 }),
        ...(options.refetchOnMount === 'always' && { refetchOnMount: 'always' }),
      }
    : options;

/** Holds every read of this client to the rule, whatever the read itself asks for. */
export function applyFreshStateRule(client: QueryClient) {
  const fill = client.defaultQueryOptions.bind(client);
  client.defaultQueryOptions = ((options: Parameters<typeof fill>[0]) =>
    withFreshState(fill(options))) as typeof client.defaultQueryOptions;
  return client;
}
