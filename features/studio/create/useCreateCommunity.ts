import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import type { NewCommunity } from '@/contract/community';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { typedKey } from '@/core/cache/typedKey';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { consentsKey } from '@/core/queries/consents';
import { myCommunitiesKey } from '@/core/queries/keys';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { markJustCreated } from '@/shell/useJustCreated';

async function findMine(handle: string) {
  const { data } = await api.GET('/v1/me/communities');
  return data?.running?.find((mine) => mine.handle === handle);
}

/** Opens the community, and goes home with it. */
export function useCreateCommunity() {
  const client = useQueryClient();
  const texts = useStrings().createCommunity;
  // Addresses that were asked for without a clear answer.
  const mayExist = useRef(new Set<string>());
  return useMutation({
    mutationFn: async (body: NewCommunity) => {
      const had = client.getQueryData(myCommunitiesQuery().queryKey)?.running ?? [];
      try {
        return await answerOf(api.POST('/v1/communities', { body }));
      } catch (error) {
        const { handle } = body;
        if (isUnclear(error) && !had.some((mine) => mine.handle === handle)) mayExist.current.add(handle);
        const made = mayExist.current.has(handle) ? await findMine(handle) : undefined;
        if (!made) throw error;
        return made;
      }
    },
    onSuccess: async ({ id, name, handle }) => {
      await client.invalidateQueries({ queryKey: myCommunitiesKey, refetchType: 'all' });
      void client.invalidateQueries({ queryKey: typedKey('me', 'groups') });
      void client.invalidateQueries({ queryKey: consentsKey });
      useCurrentCommunity.getState().set(id);
      void markJustCreated(id, name, handle);
      goToTab(PLACE_HREF.index);
      showToast(texts.created(name), { icon: 'check' });
    },
  });
}
