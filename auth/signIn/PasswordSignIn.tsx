import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';

import { sendCode } from '../code/useCodeChallenge';
import { useLanded } from '../landing/useLanded';
import { AuthError } from '../page/AuthError';
import { AuthQuietLink } from '../page/AuthQuietLink';
import { PasswordField } from '../password/PasswordField';
import { PhoneField } from '../phone/PhoneField';
import type { PhoneEntry } from '../phone/usePhoneEntry';
import { useTypedPhone } from '../phone/useTypedPhone';
import { logIn } from './logIn';

interface PasswordSignInProps {
  phone: PhoneEntry;
  password: string;
  setPassword: (password: string) => void;
}

/** Phone number and password, or a code to the phone. What is typed is the page's: turning a phone draws this anew. */
export function PasswordSignIn({ phone, password, setPassword }: PasswordSignInProps) {
  const router = useRouter();
  const land = useLanded();
  const { signIn } = useStrings();
  const [triesLeft, setTriesLeft] = useState<number | null>(null);
  const passwordField = useRef<TextInputInstance>(null);

  const entry = useMutation({
    mutationFn: async () => {
      const number = await phone.check();
      if (number) await land(await logIn({ phone: number, password, onRefused: setTriesLeft }));
    },
  });
  const byCode = useMutation({
    mutationFn: async () => {
      const number = await phone.check();
      if (!number) return;
      await sendCode(number, 'signIn');
      router.push('/verify');
    },
  });
  const error = entry.error ?? byCode.error;
  const left = triesLeft ? signIn.triesLeft(triesLeft) : signIn.noTries;
  const tries = entry.error && triesLeft !== null ? left : null;
  const submit = () => {
    byCode.reset();
    entry.mutate();
  };
  return (
    <View style={styles.form}>
      <PhoneField
        {...phone.field}
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <View style={styles.password}>
        <PasswordField
          ref={passwordField}
          label={signIn.password}
          value={password}
          onChangeText={setPassword}
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
          onSubmitEditing={submit}
        />
        <AuthQuietLink
          title={signIn.forgot}
          onPress={() => {
            useTypedPhone.setState(phone.field.value);
            router.push('/forgot-password');
          }}
        />
      </View>
      <AuthError error={error} more={tries} />
      <Button
        tall
        title={signIn.go}
        loading={entry.isPending}
        disabled={!phone.filled || !password}
        onPress={submit}
      />
      <AuthQuietLink
        align="center"
        title={signIn.byCode}
        onPress={() => {
          entry.reset();
          byCode.mutate();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  password: { gap: 8 },
  error: { lineHeight: 20 },
});
