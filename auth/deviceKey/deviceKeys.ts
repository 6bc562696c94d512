import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api, toApiError } from '@/core/api/api';

import { typedKey } from '@/core/cache/typedKey';
import { useAuth } from '@/core/session/useAuth';

import { forgetQuickSignIn } from './quickSignIn';
import { useQuickSignIn } from './useQuickSignIn';

/** The key by which this phone signs in whoever is signed in. */
function ownKeyId() {
  const { card } = useQuickSignIn.getState();
  return card && card.accountId === useAuth.getState().session?.account.id ? card.keyId : undefined;
}

/** The account's phones that can sign in by themselves. */
export const deviceKeysQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'devices', 'keys'),
    queryFn: async () => {
      await useQuickSignIn.getState().load();
      // Asked for first: a key that is made meanwhile is not in the answer yet.
      const before = ownKeyId();
      const { keys } = await answerOf(api.GET('/v1/auth/device-keys'));
      // A new password, set elsewhere, has ended it.
      const isEnded = before !== undefined && !keys.some(({ keyId }) => keyId === before);
      if (isEnded && ownKeyId() === before) await forgetQuickSignIn();
      return keys;
    },
  });

/** Takes a phone its key away. One that the platform no longer knows is gone already. */
export async function removeDeviceKey(keyId: string) {
  const params = { path: { keyId }, query: { reason: 'member' as const } };
  const { data, error, response } = await api.DELETE('/v1/me/device-keys/{keyId}', { params });
  if (!data && response.status !== 404) throw toApiError(response.status, error);
  if (useQuickSignIn.getState().card?.keyId === keyId) await forgetQuickSignIn();
}
