import type { SignInResult } from '@/contract/account';
import { api, toApiError } from '@/core/api/api';

import { describeDevice } from '../deviceKey/describeDevice';
import { useSignUpDraft } from '../password/useSignUpDraft';
import { triesLeftOf } from '../triesLeft';
import { finishWithPassword } from './finishWithPassword';

interface Verify {
  challengeId: string;
  code: string;
  /** Typed beside the code; without it, what was typed to sign up is saved. */
  password?: string;
  /** Hears after each refusal how often the person may still try. */
  onRefused: (triesLeft: number | null) => void;
}

export interface Verified {
  landing: SignInResult;
  /** The password could be saved, or there was none to save. */
  saved: boolean;
  /** The number had an account already, and its password is another one now. */
  replaced: boolean;
  /** What that account was called, where it has another name now. */
  nameBefore: string | null;
}

/** Signs in with a code. A password that cannot be saved does not undo that: it can be set afterwards. */
export async function verifyCode({ challengeId, code, password, onRefused }: Verify): Promise<Verified> {
  const body = { challengeId, code, device: await describeDevice() };
  const { data, error, response } = await api.POST('/v1/auth/otp/verify', { body });
  if (!data) {
    onRefused(triesLeftOf(error));
    throw toApiError(response.status, error);
  }
  const { set, take } = useSignUpDraft.getState();
  const draft = password === undefined ? take() : { password };
  try {
    const landing = await finishWithPassword(data, draft);
    const replaced = !data.isNewAccount && !!draft?.password;
    const { displayName } = data.account;
    const nameBefore = replaced && landing.account.displayName !== displayName ? displayName : '';
    return { landing, saved: true, replaced, nameBefore: nameBefore || null };
  } catch {
    if (draft && 'name' in draft) set(draft.name ?? '', draft.password);
    return { landing: data, saved: false, replaced: false, nameBefore: null };
  }
}
