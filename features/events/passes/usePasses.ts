/*
 * Gives the reader's passes from the server once it has answered, and from the copy on the phone
 * until then. Both sources go through the same filter for the current moment, and a single pass is
 * looked up in that filtered list.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import type { Pass } from '@/contract/event';
import { passesQuery } from '@/core/queries/events';
import { live, loadSavedPasses, savedPassesNow } from '@/core/session/savedPasses';
import { useAuth } from '@/core/session/useAuth';
import { useNow } from '@/kit/useNow';

function usePhoneCopy(account: string | undefined) {
  const [loaded, setLoaded] = useState<{ account: string; passes: Pass[] }>();
  useEffect(() => {
    if (!account) return undefined;
    // Drops a load that ends after the account has changed or the screen has gone.
    let wanted = true;
    void loadSavedPasses<Pass>(account).then((passes) => wanted && setLoaded({ account, passes }));
    return () => {
      wanted = false;
    };
  }, [account]);
  if (!account) return undefined;
  // Right after a change of account the state still holds the former one's passes, so the account
  // is compared first.
  return loaded?.account === account ? loaded.passes : savedPassesNow<Pass>(account);
}

/** My passes that have not ended: the server's, or until it answers the copy on this phone. */
export function usePasses() {
  const account = useAuth(({ session }) => session?.account.id);
  const copy = usePhoneCopy(account);
  const query = useQuery({ ...passesQuery(), enabled: Boolean(account) });
  const now = useNow();
  return {
    passes: live(query.data?.passes ?? copy ?? [], now),
    googleWallet: query.data?.googleWallet ?? false,
    fromPhone: !query.data && copy !== undefined,
    query,
  };
}

export const useSavedPass = (id: string) => usePasses().passes.find((pass) => pass.id === id);
