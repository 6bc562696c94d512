import { useCurrent } from '@/core/communities/useCurrent';

/** My entry of this community; without one, that of the community in sight. */
export function useHere(communityId: string) {
  const { all, current } = useCurrent();
  return all.find(({ id }) => id === communityId) ?? current;
}
