import { usePathname, useRouter } from 'expo-router';
import { useState } from 'react';
import { Platform, View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { buildSettings } from '@/device/buildSettings';
import { googleIdToken } from '@/device/googleSignIn';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { ForgottenLink } from '../password/ForgottenLink';
import { PasswordField } from '../password/PasswordField';

/** "none": this account has nothing yet to prove itself with. */
export type ProofMode = 'password' | 'google' | 'none';

const WRONG = /\.password_wrong$/;

/**
 * Asks who holds the phone to show that the account is theirs, before money or the number moves. Draw `field` with
 * the form, save only when `ready`, and send `await body()` along. `error` is what the last save ended in.
 */
export function useProof(error?: unknown) {
  const router = useRouter();
  const path = usePathname();
  const { phoneSelf } = useStrings();
  const account = useAuth((auth) => auth.session?.account);
  const [password, setPassword] = useState('');
  const [refused, setRefused] = useState<{ error: unknown; password: string } | null>(null);
  const mode = modeOf(account);
  const code = error instanceof ApiError ? error.code : '';
  const isAboutPassword = WRONG.test(code) || code === 'auth.locked';
  if (isAboutPassword && refused?.error !== error) setRefused({ error, password });
  // The complaint goes with the first letter that is typed anew.
  const complains = isAboutPassword && refused?.password === password;
  const field = {
    password: (
      <View style={{ gap: 8 }}>
        <PasswordField
          label={phoneSelf.password}
          value={password}
          autoComplete="current-password"
          textContentType="password"
          hint={phoneSelf.passwordWhy}
          error={complains ? (code === 'auth.locked' ? phoneSelf.locked : phoneSelf.wrongPassword) : null}
          onChangeText={setPassword}
        />
        <ForgottenLink />
      </View>
    ),
    google: <Note kitIcon="lock" tone="meta" text={phoneSelf.googleWhy} />,
    none: (
      <Note
        kitIcon="lock"
        text={phoneSelf.setPassword}
        action={
          <Button
            variant="mini"
            title={phoneSelf.setPasswordNow}
            onPress={() => router.push({ pathname: '/(app)/set-password', params: { next: path } })}
          />
        }
      />
    ),
  }[mode];
  async function body(): Promise<{ password?: string; googleIdToken?: string }> {
    if (mode === 'password') return { password };
    const token = mode === 'google' ? await googleIdToken({ silent: true }) : null;
    return token ? { googleIdToken: token } : {};
  }
  return { mode, field, body, ready: mode === 'google' || (mode === 'password' && password !== '') };
}

function modeOf(account?: { hasPassword: boolean; google?: unknown }): ProofMode {
  if (account?.hasPassword) return 'password';
  // A browser would have to leave the page, and with it what was typed.
  return account?.google && Platform.OS !== 'web' && buildSettings.googleWebClientId ? 'google' : 'none';
}
