import { useEffect } from 'react';

import { useAuth } from '@/core/session/useAuth';

/** Looks for unconfirmed Play purchases whenever someone is signed in anew. */
export function PlayRestoreListener() {
  const accountId = useAuth((auth) => auth.session?.account.id);
  useEffect(() => {
    if (accountId) restore().catch(() => undefined);
  }, [accountId]);
  return null;
}

const restore = async () => (await import('./restorePlayPurchases')).restorePlayPurchases();
