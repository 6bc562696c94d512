import { create } from 'zustand';

import type { OtpChallenge } from '@/contract/signIn';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { forgetSignUp } from '../password/useSignUpDraft';
import { noteCodeSent } from './codeSentTime';

/** What a person asked for the code for. */
export type CodePurpose = 'signUp' | 'signIn' | 'reset';

export interface CodeChallenge extends OtpChallenge {
  phone: string;
  purpose: CodePurpose;
}

/** The code that a phone was sent, while the person looks for it. In memory only. */
export const useCodeChallenge = create<{ challenge: CodeChallenge | null }>(() => ({ challenge: null }));

function keep(challenge: CodeChallenge) {
  noteCodeSent();
  useCodeChallenge.setState({ challenge });
}

export async function sendCode(phone: string, purpose: CodePurpose) {
  if (purpose !== 'signUp') forgetSignUp();
  keep({ ...(await answerOf(api.POST('/v1/auth/otp/send', { body: { phone } }))), phone, purpose });
}

/** A code that is too old, or was right while its answer got lost, cannot be sent again: a new one goes out. */
export async function resendCode({ challengeId, phone, purpose }: CodeChallenge) {
  const again = answerOf(api.POST('/v1/auth/otp/resend', { body: { challengeId } }));
  const sent = await again.catch((refusal: unknown) => {
    if (!(refusal instanceof ApiError) || refusal.code !== 'otp.expired') throw refusal;
    return answerOf(api.POST('/v1/auth/otp/send', { body: { phone } }));
  });
  keep({ ...sent, phone, purpose });
}
