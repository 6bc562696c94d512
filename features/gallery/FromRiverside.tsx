/*
 * Finds the running club by its handle among the user's communities, then passes its id both to
 * the children function and to the provider around them. Without a match, a sign-in note takes
 * their place.
 */
import type { ReactNode } from 'react';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { Text } from '@/kit/text/Text';
import { CommunityIdProvider } from '@/shell/communities/CommunityIdProvider';

/** For samples that draw what the demo world's running club offers. */
export function FromRiverside({ children }: { children: (communityId: string) => ReactNode }) {
  const id = useMyCommunities().all.find(({ handle }) => handle === 'riverside')?.id;
  if (!id) return <Text variant="m">Sign in as a member of Riverside Runners to see these.</Text>;
  return <CommunityIdProvider id={id}>{children(id)}</CommunityIdProvider>;
}
