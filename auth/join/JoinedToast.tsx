import { usePathname } from 'expo-router';

import { communityIdOf } from '@/core/communities/useCurrent';

import { useShowJoinedToast } from './useJoinedToast';

/** Greets people on the first page that they see of a community they have just joined. */
export function JoinedToast() {
  useShowJoinedToast(communityIdOf(usePathname()) ?? '');
  return null;
}
