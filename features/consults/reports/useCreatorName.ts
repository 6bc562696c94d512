import { useQuery } from '@tanstack/react-query';

import { useCommunity } from '@/core/communities/useCommunity';
import { consultSettingsQuery } from '@/core/queries/consults';

import { firstName } from '../consultWords';
import { useHere } from '../pieces/useHere';

/** Who writes here, in full and as people call them. */
export function useCreatorName(communityId: string) {
  const { data: settings, isError } = useQuery(consultSettingsQuery(communityId));
  const mine = useHere(communityId);
  // Who has left keeps their reports, but no longer reads the settings.
  const left = useCommunity(isError ? communityId : null).data;
  const here = left ?? mine;
  const full = settings?.creator.name || here?.creatorName || '';
  return { full, short: firstName(full), creator: settings?.creator, community: here?.name ?? '' };
}
