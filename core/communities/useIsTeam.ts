import { useMay } from './useMay';

/** The creator or someone of the team. */
export const useIsTeam = (communityId: string) => useMay(communityId)('team');
