import { type QueryClient, useIsRestoring, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import type { MyCommunitiesPayload } from '@/contract/community';
import { primeTab } from '@/core/api/tabReads';
import { myCommunitiesKey } from '@/core/queries/keys';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { useAuth } from '@/core/session/useAuth';

/** Whoever runs a community has a home of another kind. */
export const homeViewOf = (mine?: MyCommunitiesPayload) => (mine?.running?.length ? 'creator' : 'member');

/** Starts the home tab's combined read before the tab asks. */
export async function startHome(client: QueryClient) {
  try {
    const known = client.getQueryData(myCommunitiesKey);
    const mine = known ?? (await client.fetchQuery({ ...myCommunitiesQuery(), staleTime: 30_000 }));
    primeTab(client, 'home', homeViewOf(mine));
  } catch {
    // Home then reads for itself.
  }
}

export function useSessionBootstrap() {
  const client = useQueryClient();
  const restoring = useIsRestoring();
  const accountId = useAuth((auth) => auth.session?.account.id);
  const started = useRef<string>(undefined);

  useEffect(() => {
    if (restoring || !accountId || started.current === accountId) return;
    started.current = accountId;
    void startHome(client);
  }, [accountId, client, restoring]);
}

/** Gets the first tab's data on its way as soon as it is known who is here. */
export function SessionBootstrap() {
  useSessionBootstrap();
  return null;
}
