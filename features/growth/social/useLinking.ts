import { useQueryClient } from '@tanstack/react-query';

import type { SocialAccount } from '@/contract/creator';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { socialAccountsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { useAllowWindow } from '@/shell/useAllowWindow';

const accountsKey = socialAccountsQuery().queryKey;

/** Links the creator's accounts on other networks, and lets them go. */
export function useLinking(communityId: string) {
  const client = useQueryClient();
  const allow = useAllowWindow(useStrings().socialPosts.pressAgain);
  const socialKey = typedKey('communities', communityId, 'social');
  const connect = useMutation({
    mutationFn: (provider: string) =>
      allow(provider, (returnUrl) =>
        answerOf(api.POST('/v1/me/social-accounts', { body: { provider, returnUrl } })),
      ),
    onError: (error: Error) => showToast(error, { tone: 'failed' }),
    onSettled() {
      void client.invalidateQueries({ queryKey: accountsKey });
      void client.invalidateQueries({ queryKey: socialKey });
    },
  });
  const disconnect = useOptimisticMutation<{ ok: true }, string>({
    keys: [accountsKey],
    apply: (_, accountId) =>
      patchItem<SocialAccount>(client, accountsKey, accountId, {
        status: 'disconnected',
        followers: null,
        lastError: null,
      }),
    mutationFn: (accountId) =>
      answerOf(api.DELETE('/v1/me/social-accounts/{accountId}', { params: { path: { accountId } } })),
    // Its rules have stopped as well.
    invalidate: [accountsKey, socialKey],
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return { connect, disconnect };
}
