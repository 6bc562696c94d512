import { useMutation, useQueryClient } from '@tanstack/react-query';

import type { NewCommunity } from '@/contract/community';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { consentsKey } from '@/core/queries/consents';
import { myCommunitiesKey } from '@/core/queries/keys';
import { showToast } from '@/kit/dialogs/showToast';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** Opens the community, and goes home with it. */
export function useCreateCommunity() {
  const client = useQueryClient();
  const texts = useStrings().createCommunity;
  return useMutation({
    mutationFn: (body: NewCommunity) => answerOf(api.POST('/v1/communities', { body })),
    onSuccess: async ({ id, name }) => {
      await client.invalidateQueries({ queryKey: myCommunitiesKey, refetchType: 'all' });
      void client.invalidateQueries({ queryKey: ['me', 'groups'] });
      void client.invalidateQueries({ queryKey: consentsKey });
      useCurrentCommunity.getState().set(id);
      goToTab(PLACE_HREF.index);
      showToast(texts.created(name), { icon: 'check' });
    },
  });
}
