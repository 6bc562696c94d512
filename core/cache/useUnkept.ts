import { useQuery } from '@tanstack/react-query';

import { useScreenFocused } from '@/core/realtime/useScreenFocused';

const AGAIN_MS = 30_000;

/**
 * A number or an address that a member lets others see for a while: read whenever it is shown, and never stored. While
 * there is none it is asked for again, as whoever is late shares it only once somebody waits for them.
 */
export const useUnkept = (name: string, read: () => Promise<string | null>, enabled = true) =>
  useQuery({
    queryKey: ['unkept', name],
    queryFn: read,
    enabled,
    subscribed: useScreenFocused(),
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: true,
    refetchInterval: ({ state }) => (state.data ? false : AGAIN_MS),
    meta: { persist: false },
  });
