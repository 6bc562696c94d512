import type { QueryClient } from '@tanstack/react-query';

import { STARTED_AT } from '../boot/firstPaint';
import { drawnFromDisk, waitingFor } from './settleRules';

const REAL = '__firstPaintReal';

/** A view of the client that tells which reads are built through it. All else is the client's own. */
export function scopedClient(client: QueryClient, onHash: (hash: string) => void): QueryClient {
  const real = realClientOf(client);
  const own = new Map<PropertyKey, unknown>();

  const fill = (options: Parameters<QueryClient['defaultQueryOptions']>[0]) => {
    const filled = real.defaultQueryOptions(options);
    onHash(filled.queryHash);
    return filled;
  };
  own.set('defaultQueryOptions', fill);
  own.set(REAL, real);

  return new Proxy(real, {
    get(target, name) {
      if (own.has(name)) return own.get(name);
      const value: unknown = Reflect.get(target, name);
      if (typeof value !== 'function') return value;
      const bound: unknown = value.bind(target);
      own.set(name, bound);
      return bound;
    },
  });
}

export const realClientOf = (client: QueryClient): QueryClient =>
  (client as { [REAL]?: QueryClient })[REAL] ?? client;

/** Notes what one screen asks for while it is drawn for the first time. */
export function createGateBook(client: QueryClient) {
  const real = realClientOf(client);
  const cache = real.getQueryCache();
  const book = new Map<string, number>();
  const seen = new Set<string>();
  let painted = false;

  return {
    client: scopedClient(real, (hash) => {
      if (!painted && !book.has(hash)) book.set(hash, Date.now());
    }),
    waiting: () => waitingFor(cache, book, seen, Date.now()),
    fromDisk: (since = STARTED_AT) => drawnFromDisk(cache, book.keys(), since),
    painted: () => painted,
    /** True for the call that ends the first paint. */
    finish() {
      if (painted) return false;
      painted = true;
      book.clear();
      return true;
    },
  };
}
