import type { Href } from 'expo-router';

import type { Account } from '@/contract/account';

import { entryRoute } from '../links/entryRoute';

const PAGE = '/set-password';

/** Whoever could never sign in again chooses a password before anything else, and goes on from there. */
export function passwordFirst(
  account: Pick<Account, 'hasPassword' | 'google'> | undefined,
  path: string,
): Href | null {
  if (account?.hasPassword !== false || account.google || path === PAGE) return null;
  const next = path === '/' ? (entryRoute() ?? '/') : path;
  return `/(app)${PAGE}?next=${encodeURIComponent(next)}` as Href;
}
