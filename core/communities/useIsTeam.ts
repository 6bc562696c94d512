import { useMyCommunities } from './useMyCommunities';

/** The creator or someone of the team. */
export function useIsTeam(communityId: string) {
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  return mine !== undefined && mine.role !== 'member';
}
