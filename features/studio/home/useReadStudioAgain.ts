/*
 * Refetches one community's queries and four parts under `me`, with a flag that stays true until
 * the slowest has settled.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { typedKey } from '@/core/cache/typedKey';

/** Reads all that the studio shows of a community anew. */
export function useReadStudioAgain() {
  const client = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async (communityId: string) => {
    setRefreshing(true);
    const keys = [
      typedKey('communities', communityId),
      ...(['earnings', 'payouts', 'tickets', 'verification'] as const).map((part) => typedKey('me', part)),
    ];
    // Only queries that a mounted component is using are fetched; cached ones nobody shows are
    // left alone.
    await Promise.all(keys.map((queryKey) => client.refetchQueries({ queryKey, type: 'active' })));
    setRefreshing(false);
  };
  return { refresh, refreshing };
}
