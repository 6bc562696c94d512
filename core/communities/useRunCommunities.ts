import type { MyCommunity } from './MyCommunity';
import { useCurrentCommunity } from './useCurrentCommunity';
import { useMyCommunities } from './useMyCommunities';

/** Whoever only moderates a community does not run it. */
const runs = ({ role, teamRole }: MyCommunity) => role === 'creator' || teamRole === 'content_manager';

/** The communities that I run or manage for their creator, and the one that I chose last. */
export function useRunCommunities() {
  const run = useMyCommunities().all.filter(runs);
  const chosen = useCurrentCommunity(({ id }) => id);
  const pick = useCurrentCommunity(({ set }) => set);
  return { run, picked: run.find(({ id }) => id === chosen) ?? run[0] ?? null, pick };
}
