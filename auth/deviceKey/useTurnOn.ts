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
  const { enablePrompt } = useStrings().quickSignIn;
  const account = useAuth((auth) => auth.session?.account);
  const [dialog, setDialog] = useState<TurnOnDialog | null>(null);
  const [busy, setBusy] = useState(false);
  const [wrong, setWrong] = useState(false);

  const turnOn = async (password?: string) => {
    if (!account) return;
    setBusy(true);
    setWrong(false);
    try {
      const outcome = await enableQuickSignIn(account, enablePrompt, password);
      if (outcome === 'unavailable') setDialog('unavailable');
      if (outcome === 'on') setDialog(null);
      await client.invalidateQueries({ queryKey: deviceKeysQuery().queryKey });
    } catch (error) {
      const code = error instanceof ApiError ? error.code : '';
      if (code === 'device_key.proof_required') setDialog(account.hasPassword ? 'password' : 'again');
      else if (code === 'password.current_wrong') setWrong(true);
      else setDialog('unavailable');
    }
    setBusy(false);
  };
  const close = () => {
    setDialog(null);
    setWrong(false);
  };
  return { turnOn, dialog, close, busy, wrong };
}
