/*
 * Offers a link that sends a code in place of the password, and reports a failed sending as a
 * toast.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { AuthQuietLink } from '../page/AuthQuietLink';
import { useCodeInstead } from './useCodeInstead';

/** Under a field that asks a signed-in person for their password. */
export function ForgottenLink() {
  const { signIn } = useStrings();
  const sendCode = useCodeInstead();
  const { mutate } = useMutation({
    mutationFn: async () => sendCode?.(),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Without a phone number in the session sendCode is null, so nothing is drawn.
  return sendCode && <AuthQuietLink title={signIn.forgot} onPress={() => mutate()} />;
}
