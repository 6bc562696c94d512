import { useQuery } from '@tanstack/react-query';

import { consultSettingsQuery } from '@/core/queries/consults';

import { firstName } from '../consultWords';
import { useHere } from '../pieces/useHere';

/** Who writes here, in full and as people call them. */
export function useCreatorName(communityId: string) {
  const settings = useQuery(consultSettingsQuery(communityId)).data;
  const here = useHere(communityId);
  const full = settings?.creator.name || here?.creatorName || '';
  return { full, short: firstName(full), creator: settings?.creator, community: here?.name ?? '' };
}
