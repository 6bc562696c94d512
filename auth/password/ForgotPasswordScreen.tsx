/*
 * Asks for a phone number, has a reset code sent to it and opens the page that verifies it. The
 * button and the keyboard's send key start the same mutation. Its pending state drives the button,
 * and its error appears under the field.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';

import { sendCode } from '../code/useCodeChallenge';
import { AuthError } from '../page/AuthError';
import { AuthPage } from '../page/AuthPage';
import { PhoneField } from '../phone/PhoneField';
import { usePhoneEntry } from '../phone/usePhoneEntry';
import { useTypedPhone } from '../phone/useTypedPhone';
import { LostNumberLink } from './LostNumberLink';

/** Sends a code to the person's phone. The new password is typed beside it. */
export function ForgotPasswordScreen() {
  const router = useRouter();
  const { password: texts, newLookMe } = useStrings();
  const phone = usePhoneEntry(useTypedPhone());
  // A number that fails the check ends the run quietly, without a code or a move. The send key
  // isn't held back by the button's disabled state, so this check also covers an empty field.
  const { mutate, isPending, error } = useMutation({
    mutationFn: async () => {
      const number = await phone.check();
      if (!number) return;
      await sendCode(number, 'reset');
      router.push('/verify');
    },
  });
  // With no page to go back to, as after opening this address directly, back leads to sign-in.
  return (
    <AuthPage
      inline
      onBack={() => (router.canGoBack() ? router.back() : router.replace('/sign-in'))}
      title={texts.resetTitle}
      titleAccent={newLookMe.resetAccent}
      subtitle={texts.resetPurpose}
      actions={
        <Button
          tall
          title={texts.sendCode}
          loading={isPending}
          disabled={!phone.filled}
          onPress={() => mutate()}
        />
      }
      after={<LostNumberLink />}
    >
      <PhoneField {...phone.field} returnKeyType="send" onSubmitEditing={() => mutate()} />
      <AuthError error={error} />
    </AuthPage>
  );
}
