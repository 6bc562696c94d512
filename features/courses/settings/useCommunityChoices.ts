import type { Course } from '@/contract/courses';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** Where a course of this community can show: in all that its creator runs. The team sees only where it shows now. */
export function useCommunityChoices(communityId: string, listing: Course['communities'] = []) {
  const { all } = useMyCommunities();
  const running = all.filter(({ role }) => role === 'creator');
  const own = running.some(({ id }) => id === communityId)
    ? running
    : all.filter(({ id }) => id === communityId);
  const names = new Map([...own, ...listing].map(({ id, name }) => [id, name]));
  return [...names].map(([key, label]) => ({ key, label }));
}
