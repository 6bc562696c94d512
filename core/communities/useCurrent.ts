import { usePathname } from 'expo-router';

import { useCurrentCommunity } from './useCurrentCommunity';
import { useMyCommunities } from './useMyCommunities';

/** The community that an address belongs to. */
export const communityIdOf = (path: string) => /^\/community\/([^/]+)/.exec(path)?.[1] ?? null;

/** The community in sight: that of the page's address, else the one chosen last, else the first. */
export function useCurrent() {
  const { all, query } = useMyCommunities();
  const here = communityIdOf(usePathname());
  const chosen = useCurrentCommunity((state) => state.id);
  const byId = (id: string | null) => all.find((community) => community.id === id);
  return { current: byId(here) ?? byId(chosen) ?? all[0] ?? null, all, query };
}

export const useCurrentRole = () => useCurrent().current?.role ?? null;
