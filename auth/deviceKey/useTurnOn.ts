import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';

import { deviceKeysQuery } from './deviceKeys';
import { enableQuickSignIn } from './quickSignIn';

/** What stands in the way of a turn-on: no usable check, a fresh proof by password, or by signing in again. */
export type TurnOnDialog = 'unavailable' | 'password' | 'again';

/** Turns quick sign-in on for this phone, and asks for a proof where the platform wants one. */
export function useTurnOn() {
  const client = useQueryClient();
  const { phoneSelf, quickSignIn: texts } = useStrings();
  const account = useAuth((auth) => auth.session?.account);
  const [dialog, setDialog] = useState<TurnOnDialog | null>(null);
  const [busy, setBusy] = useState(false);
  /** What is wrong with the password. */
  const [wrong, setWrong] = useState<string | null>(null);

  const turnOn = async (password?: string) => {
    if (!account) return;
    setBusy(true);
    setWrong(null);
    try {
      const outcome = await enableQuickSignIn(account, texts.enablePrompt, password);
      if (outcome === 'unavailable') setDialog('unavailable');
      if (outcome === 'on') setDialog(null);
      await client.invalidateQueries({ queryKey: deviceKeysQuery().queryKey });
    } catch (error) {
      const code = error instanceof ApiError ? error.code : '';
      if (code === 'device_key.proof_required') setDialog(account.hasPassword ? 'password' : 'again');
      else if (code === 'password.current_wrong') setWrong(texts.passwordWrong);
      // Nothing is wrong with this phone: after too many wrong passwords one has to wait.
      else if (code === 'auth.locked') setWrong(phoneSelf.locked);
      else setDialog('unavailable');
    }
    setBusy(false);
  };
  const close = () => {
    setDialog(null);
    setWrong(null);
  };
  return { turnOn, dialog, close, busy, wrong };
}
