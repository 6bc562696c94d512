import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import type { QrSignIn } from '@/contract/signIn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { askAtPushMoment } from '@/core/push/registerForPush';
import { useMutation } from '@/core/writes/useMutation';
import { goToTab } from '@/shell/goToTab';

import { describeDevice } from '../deviceKey/describeDevice';
import { beginSession } from '../landing/beginSession';
import { landWith } from '../landing/useLanding';
import { useLeaveWayIn } from '../landing/useLeaveWayIn';
import { forgetSignUp } from '../password/useSignUpDraft';

const EVERY_MS = 2000;

/** Asks whether a signed-in device has approved this one. With the approval comes the session. */
async function poll({ id, pollKey }: QrSignIn, leaveWayIn: () => void) {
  const params = { path: { id }, header: { 'x-qr-key': pollKey } };
  const { status, session } = await answerOf(api.GET('/v1/auth/qr/{id}', { params }));
  if (status === 'approved' && session) {
    await landWith(async () => {
      leaveWayIn();
      forgetSignUp();
      await beginSession(session);
      void askAtPushMoment();
      goToTab('/(app)/(tabs)');
    });
  }
  return status;
}

/** The platform's word that this code is over; without an answer it may still be good. */
const isOver = (error: Error | null) =>
  error instanceof ApiError && error.status >= 400 && error.status < 500;

/** Lets another phone sign this device in: a code to show, and the wait for its approval. */
export function useQrSignIn() {
  const leaveWayIn = useLeaveWayIn();
  const start = useMutation({
    mutationFn: async () => answerOf(api.POST('/v1/auth/qr', { body: { device: await describeDevice() } })),
  });
  const { mutate, data: qr } = start;
  useEffect(() => mutate(), [mutate]);
  const wait = useQuery({
    queryKey: ['qr-sign-in', qr?.id],
    queryFn: qr ? () => poll(qr, leaveWayIn) : skipToken,
    refetchInterval: ({ state }) => (isOver(state.error) || state.data === 'used' ? false : EVERY_MS),
    retry: false,
    gcTime: 0,
    meta: { persist: false },
  });
  const expired = isOver(wait.error) || wait.data === 'used';
  return {
    id: expired ? null : (qr?.id ?? null),
    expired,
    error: start.error,
    again: () => mutate(),
  };
}
