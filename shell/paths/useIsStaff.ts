import { useCurrentRole } from '@/core/communities/useCurrent';

/** The person belongs to the team of the community in sight. */
export function useIsStaff() {
  const role = useCurrentRole();
  return role === 'creator' || role === 'moderator';
}
