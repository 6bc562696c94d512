import type { Query, QueryKey } from '@tanstack/react-query';

import { ruleOf } from './keyRules';

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** False keeps an answer out of storage: files, one-time tickets, searches. */
      persist?: boolean;
    };
  }
}

/**
 * Identity papers, bank details, buyers' addresses, members' numbers and what signs people in are never stored,
 * wherever their word stands in a key.
 */
const NEVER = new Set<unknown>([
  'bank',
  'buyers',
  'credentials',
  'devices',
  'ifsc',
  'kyc',
  'payout-account',
  'phone-change',
  'play-ticket',
  'roster',
  'verification',
]);

export function isSecret(queryKey: QueryKey) {
  const { secret = [] } = ruleOf(queryKey) ?? {};
  return secret === true || queryKey.some((part) => NEVER.has(part) || secret.some((word) => word === part));
}

/** Whether an answer is saved with the cache, so that its screen opens with it. */
export const shouldPersistQuery = ({ queryKey, state, meta }: Query) =>
  state.data !== undefined && meta?.persist !== false && !isSecret(queryKey);
