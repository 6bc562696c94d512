/*
 * Signs in with a phone number and a password. Both inputs are held in local state, and the button
 * and the password field's submit key start the same mutation, which reads them at that moment.
 * This form does nothing on success: it neither navigates nor clears its fields. A failure is
 * shown above the button.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { radius, space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { signIn } from './signIn';

/** Phone number and password. */
export function SignInForm() {
  const { c } = useTheme();
  const strings = useStrings().signIn;
  const [phone, setPhone] = useState('');
  const [password, setPassword] = useState('');
  // Spaces around the number are dropped, but the password is sent exactly as typed, because a
  // space can be part of it. A new attempt clears the former `error` as it starts.
  const { mutate, isPending, error } = useMutation({ mutationFn: () => signIn(phone.trim(), password) });
  // Shared by both inputs and the button. The button spreads it first and then sets its own
  // background, so that order has to stay.
  const field = { backgroundColor: c.sheet, borderRadius: radius.inner, padding: space[4], fontSize: 16 };

  return (
    <View style={{ flex: 1, justifyContent: 'center', padding: space[5], backgroundColor: c.bg }}>
      <View style={{ width: '100%', maxWidth: 400, alignSelf: 'center', gap: space[3] }}>
        <Text variant="title">{strings.title}</Text>
        <ScaledTextInput
          value={phone}
          onChangeText={setPhone}
          placeholder={strings.phone}
          accessibilityLabel={strings.phone}
          inputMode="tel"
          autoComplete="tel"
          style={field}
        />
        <ScaledTextInput
          value={password}
          onChangeText={setPassword}
          placeholder={strings.password}
          accessibilityLabel={strings.password}
          secureTextEntry
          autoComplete="current-password"
          onSubmitEditing={() => mutate()}
          style={field}
        />
        {error && <Text accessibilityRole="alert">{error.message}</Text>}
        <Pressable
          accessibilityRole="button"
          disabled={isPending}
          onPress={() => mutate()}
          style={{ ...field, backgroundColor: c.primarySolid, opacity: isPending ? 0.6 : 1 }}
        >
          <Text weight="bold" style={{ color: '#FFFFFF', textAlign: 'center' }}>
            {strings.go}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}
