import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { typedKey } from '@/core/cache/typedKey';
import { aiFlagsOf } from '@/features/posts/ai/aiFlagsOf';
import { aiCatchUp } from '@/features/posts/ai/aiTexts';
import { useMyAi } from '@/features/posts/ai/useMyAi';

import { MANY_MISSED } from './manyMissed';

/** What a group said since the person's last visit, when that was a lot and they want to be told. */
export function useCatchUp(communityId: string, groupId: string, missed: number) {
  const ai = useMyAi();
  const { enabled, paused } = aiFlagsOf(ai);
  const [openedAt] = useState(Date.now);

  const isWanted = enabled && !paused && ai?.prefs?.catchUp !== false && missed >= MANY_MISSED;
  const { data, isPending, isError } = useQuery({
    queryKey: typedKey('communities', communityId, 'catch-up', groupId, openedAt),
    queryFn: () => aiCatchUp(communityId, groupId),
    enabled: isWanted,
    staleTime: Infinity,
    retry: false,
    meta: { persist: false },
  });
  if (!isWanted || isError || (data && !data.summary)) return null;
  return { count: data?.count ?? missed, lines: data?.summary.split('\n') ?? [], isPending };
}
