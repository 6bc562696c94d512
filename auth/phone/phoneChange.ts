import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const phoneChangeKey = typedKey('me', 'phone-change');

/** The new number that waits for its code, if there is one. */
export const phoneChangeQuery = () =>
  queryOptions({
    queryKey: phoneChangeKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/phone-change'))).pending,
    staleTime: 0,
  });

export const confirmPhoneChange = (code: string) =>
  answerOf(api.POST('/v1/me/phone-change/confirm', { body: { code } }));

export const resendPhoneChange = () => answerOf(api.POST('/v1/me/phone-change/resend'));

export const declinePhoneChange = () => answerOf(api.POST('/v1/me/phone-change/decline'));
