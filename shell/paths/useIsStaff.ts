import { mayIn } from '@/core/communities/mayIn';
import { useCurrent } from '@/core/communities/useCurrent';

/** The person belongs to the team of the community in sight. */
export const useIsStaff = () => mayIn(useCurrent().current, 'team');
