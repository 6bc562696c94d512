import { queryOptions } from '@tanstack/react-query';

import type { Account } from '@/contract/account';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { queryClient } from '@/core/cache/queryClient';
import { typedKey } from '@/core/cache/typedKey';

export const phoneChangeKey = typedKey('me', 'phone-change');

/** The new number that waits for its code, if there is one. */
export const phoneChangeQuery = () =>
  queryOptions({
    queryKey: phoneChangeKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/phone-change'))).pending,
    staleTime: 0,
  });

/** What a right code answers. Where only the answer got lost, a second try is refused, yet the number is in place. */
async function accountWith(phone: string | null | undefined, answer: Promise<Account>): Promise<Account> {
  try {
    return await answer;
  } catch (refusal) {
    if (refusal instanceof ApiError && refusal.code === 'otp.invalid') throw refusal;
    const account = await answerOf(api.GET('/v1/me')).catch(() => null);
    if (!phone || account?.phone !== phone) throw refusal;
    return account;
  }
}

/** What somebody has paid for elsewhere opens by their number: pages that were read before it still show its price. */
export async function withNumber(...given: Parameters<typeof accountWith>) {
  const account = await accountWith(...given);
  void queryClient.invalidateQueries();
  return account;
}

export const confirmPhoneChange = (code: string, phone: string | null | undefined) =>
  withNumber(phone, answerOf(api.POST('/v1/me/phone-change/confirm', { body: { code } })));

export const resendPhoneChange = () => answerOf(api.POST('/v1/me/phone-change/resend'));

export const declinePhoneChange = () => answerOf(api.POST('/v1/me/phone-change/decline'));
