import { useCurrent } from '@/core/communities/useCurrent';

/**
 * The creator whose plan pays for AI here, for somebody of their team: a Pro plan of one's own would change nothing.
 */
export function useProOwner() {
  const { current } = useCurrent();
  return current?.role === 'moderator' ? current.creatorName : null;
}
