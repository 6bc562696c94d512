import { mayIn } from './mayIn';
import { useMine } from './useMine';

/** Whether the platform has paused one of my communities. */
export function useSuspended(communityId: string | null | undefined) {
  const mine = useMine(communityId);
  return {
    suspended: mine?.communityStatus === 'suspended',
    isCreator: mayIn(mine, 'creator'),
    name: mine?.name ?? '',
  };
}
