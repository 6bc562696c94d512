import { useQuery } from '@tanstack/react-query';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { useMine } from '@/core/communities/useMine';
import { consultSettingsQuery } from '@/core/queries/consults';

import { firstName } from '../consultWords';

/** Who writes here, in full and as people call them. */
export function useCreatorName(communityId: string) {
  const { data: settings, isError } = useQuery(consultSettingsQuery(communityId));
  const mine = useMine(communityId);
  // Whoever is out keeps their reports, but no longer reads the settings.
  const page = useQuery({ ...publicCommunityQuery(communityId), enabled: isError && !mine }).data;
  const full = settings?.creator.name || mine?.creatorName || page?.creator.displayName || '';
  return {
    full,
    short: firstName(full),
    creator: settings?.creator,
    community: mine?.name ?? page?.name ?? '',
  };
}
