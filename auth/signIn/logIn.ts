import type { SignInResult } from '@/contract/account';
import { api, toApiError } from '@/core/api/api';
import { loadHomeChainNow } from '@/core/prefetch/warmHomeChain';

import { describeDevice } from '../deviceKey/describeDevice';
import { forgetSignUp } from '../password/useSignUpDraft';
import { triesLeftOf } from '../triesLeft';

interface LogIn {
  phone: string;
  password: string;
  /** Hears after each refusal how often the person may still try. */
  onRefused: (triesLeft: number | null) => void;
}

export async function logIn({ phone, password, onRefused }: LogIn): Promise<SignInResult> {
  loadHomeChainNow();
  const body = { phone, password, device: await describeDevice() };
  const { data, error, response } = await api.POST('/v1/auth/login', { body });
  if (data) {
    forgetSignUp();
    return data;
  }
  onRefused(triesLeftOf(error));
  throw toApiError(response.status, error);
}
