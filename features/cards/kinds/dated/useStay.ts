import { useQuery } from '@tanstack/react-query';

import { eventQuery } from '@/core/queries/events';

import { useHubCommunityId } from '../../kit/useHubCreator';

/** The event behind a trip or a retreat; nothing while it is read, or when it cannot be. */
export function useStay({ id }: { id: string }) {
  const communityId = useHubCommunityId();
  return useQuery({ ...eventQuery(communityId ?? '', id), enabled: Boolean(communityId) }).data;
}
