import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { typedKey } from '@/core/cache/typedKey';
import { mediaKitQuery, profileQuery } from '@/core/queries/me';
import { handleFreeQuery, patchProfile } from '@/core/queries/myPage';
import { useMutation } from '@/core/writes/useMutation';

import { handleCandidates } from './handleCandidates';

const SETTLED_AFTER_MS = 350;
const suggestKey = typedKey<string | null>('me', 'profile', 'suggest');

/** The first free address for a name, or null when all are taken. */
export function useHandleSuggestion(name: string, enabled: boolean) {
  const client = useQueryClient();
  const [seed] = useState(Math.random);
  return useQuery({
    queryKey: [...suggestKey, name],
    queryFn: async () => {
      // One after the other: only the first free one matters.
      for (const handle of handleCandidates(name, seed))
        // eslint-disable-next-line no-await-in-loop
        if (await client.fetchQuery({ ...handleFreeQuery(handle), staleTime: 0 })) return handle;
      return null;
    },
    staleTime: 60_000,
    enabled: enabled && name.trim() !== '',
  });
}

/** Takes an address for the person's page. What got no answer can simply be asked again: one's own is free. */
export function useClaimHandle() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (handle: string) => patchProfile({ handle }),
    networkMode: 'always',
    onSuccess(profile) {
      client.setQueryData(profileQuery().queryKey, profile);
      void client.invalidateQueries({ queryKey: mediaKitQuery().queryKey });
    },
    // Somebody else may have taken it meanwhile.
    onError: () => void client.invalidateQueries({ queryKey: suggestKey }),
  });
}

/** Whether a typed address is free, asked once the person has stopped typing. */
export function useHandleAvailability(handle: string, enabled: boolean) {
  const [settled, setSettled] = useState(handle);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(handle), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [handle]);
  return useQuery({ ...handleFreeQuery(settled), enabled: enabled && settled === handle });
}
