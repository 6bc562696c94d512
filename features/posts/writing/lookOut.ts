import { hashKey, type QueryClient, type QueryKey } from '@tanstack/react-query';

import { sameAccount } from '@/core/cache/sessionOwner';

/** A call that was given up may still reach the platform for so long. */
const LATE_MS = 10 * 60_000;

/** Looks at a cached list, now and at each change, until `look` answers true or nothing can come late any more. */
export function lookOut(client: QueryClient, key: QueryKey, look: () => boolean) {
  const isWriterHere = sameAccount();
  const endsAt = Date.now() + LATE_MS;
  const hash = hashKey(key);
  const isOver = () => Date.now() > endsAt || !isWriterHere() || look();
  if (isOver()) return;
  const stop = client.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'success' || event.query.queryHash !== hash) return;
    if (isOver()) stop();
  });
}
