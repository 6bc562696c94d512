import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { repeatAfterReads } from './lateReads';

/**
 * Shows a change while the server still works on it: every read that answers in the meantime gets it again, so
 * it must do no harm twice. Call the result when the server has answered; `keep` also corrects the reads that
 * began before that.
 */
export function holdEdit(client: QueryClient, queryKey: QueryKey, edit: () => void) {
  const cache = client.getQueryCache();
  const isUnder = (key: QueryKey) => queryKey.every((part, at) => key[at] === part);
  const stop = cache.subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'success' || event.action.manual) return;
    if (isUnder(event.query.queryKey)) edit();
  });
  edit();
  return (keep: boolean) => {
    stop();
    if (keep) repeatAfterReads(cache, queryKey, edit);
  };
}
