import { queryOptions, useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useAuth } from '@/core/session/useAuth';

/** The most bytes of one file, by its kind. A kind that is missing has no cap here. */
export type UploadCaps = Readonly<Partial<Record<string, number>>>;

const limits = () => answerOf(api.GET('/v1/uploads/limits'));

const capsQuery = queryOptions({
  queryKey: ['uploads', 'limits'],
  staleTime: 3_600_000,
  queryFn: async (): Promise<UploadCaps> => {
    const { kinds, workDeliveryImageMaxBytes } = await limits();
    return {
      ...Object.fromEntries(kinds.map(({ kind, maxBytes }) => [kind, maxBytes])),
      work_delivery_image: workDeliveryImageMaxBytes,
    };
  },
});

/** What is left of today's uploads; it ages fast. */
export const dailyUploadQuery = () =>
  queryOptions({
    queryKey: ['uploads', 'daily'],
    staleTime: 30_000,
    queryFn: async () => (await limits()).daily,
  });

const useSignedIn = () => useAuth(({ status }) => status === 'signedIn');

export const useUploadLimits = () => useQuery({ ...capsQuery, enabled: useSignedIn() });

export function useDailyUpload(enabled = true) {
  const isSignedIn = useSignedIn();
  return useQuery({ ...dailyUploadQuery(), enabled: isSignedIn && enabled });
}
