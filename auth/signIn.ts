import { api, toApiError } from '@/core/api/api';
import { useSessionEnded } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';

/** Signs in with a password. The screens for signed-in people show by themselves. */
export async function signIn(phone: string, password: string) {
  const { data, error, response } = await api.POST('/v1/auth/login', { body: { phone, password } });
  if (!data) throw toApiError(response.status, error);
  const { accessToken, refreshToken, account } = data;
  await useAuth.getState().setSession({ accessToken, refreshToken, account });
  useSessionEnded.getState().set(null);
}
