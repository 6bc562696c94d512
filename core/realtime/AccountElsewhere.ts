import { focusManager, type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { accountQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { sameValue } from '@/core/writes/sameValue';
import { ensureLocale } from '@/strings/stringsFor';

import { focusNeedsRefetch } from './focusGate';

async function readAccount(client: QueryClient) {
  const before = useAuth.getState().session?.account;
  const account = await client.fetchQuery({ ...accountQuery(), staleTime: 0 });
  await ensureLocale(account.locale);
  const { session, setAccount } = useAuth.getState();
  // What was changed here meanwhile is newer. Another tab may only have renewed the session.
  if (sameValue(session?.account, before) && !sameValue(account, before)) setAccount(account);
}

/**
 * Takes over what somebody has changed of their account on another device: their number, to which parcels go, their
 * name and their language. No live event tells of it.
 */
export function AccountElsewhere() {
  const client = useQueryClient();
  useEffect(() => {
    const follow = () => void readAccount(client).catch(() => undefined);
    follow();
    return focusManager.subscribe((isBack) => isBack && focusNeedsRefetch() && follow());
  }, [client]);
  return null;
}
