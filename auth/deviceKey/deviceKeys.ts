import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api, toApiError } from '@/core/api/api';

import { typedKey } from '@/core/cache/typedKey';
import { forgetQuickSignIn } from './quickSignIn';
import { useQuickSignIn } from './useQuickSignIn';

/** The account's phones that can sign in by themselves. */
export const deviceKeysQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'devices', 'keys'),
    queryFn: async () => (await answerOf(api.GET('/v1/auth/device-keys'))).keys,
  });

/** Takes a phone its key away. One that the platform no longer knows is gone already. */
export async function removeDeviceKey(keyId: string) {
  const params = { path: { keyId }, query: { reason: 'member' as const } };
  const { data, error, response } = await api.DELETE('/v1/me/device-keys/{keyId}', { params });
  if (!data && response.status !== 404) throw toApiError(response.status, error);
  if (useQuickSignIn.getState().card?.keyId === keyId) await forgetQuickSignIn();
}
