import { useCurrent } from '@/core/communities/useCurrent';
import { useMine } from '@/core/communities/useMine';

/**
 * The creator whose plan pays for AI here, for somebody of their team: a Pro plan of one's own would change nothing.
 * Without an id the community is the one of the address.
 */
export function useProOwner(communityId?: string) {
  const { current } = useCurrent();
  const mine = useMine(communityId);
  const here = communityId ? mine : current;
  return here?.role === 'moderator' ? here.creatorName : null;
}
