import { useLocalSearchParams } from 'expo-router';

import { usePinnedCommunity } from './CommunityIdProvider';

/** What the address of a community's page says, its query included. */
export type CommunityRouteParams = { id: string; [name: string]: string };

export function useCommunityParams(): CommunityRouteParams {
  const params = useLocalSearchParams<CommunityRouteParams>();
  const id = usePinnedCommunity();
  return id === null ? params : { ...params, id };
}
