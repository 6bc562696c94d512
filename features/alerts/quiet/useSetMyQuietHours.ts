import { useQueryClient } from '@tanstack/react-query';

import type { QuietHours } from '@/contract/signIn';
import { putMyQuietHours } from '@/core/queries/quietHours';
import { useMutation } from '@/core/writes/useMutation';

import { MY_QUIET_KEY } from './quietReads';

/** Shows each change at once and sends one after the other: only the newest answer enters. */
export function useSetMyQuietHours(onError?: (error: Error) => void) {
  const client = useQueryClient();
  const isNewest = () => client.isMutating({ mutationKey: MY_QUIET_KEY }) === 1;
  return useMutation({
    mutationKey: MY_QUIET_KEY,
    scope: { id: 'my quiet hours' },
    mutationFn: (next: QuietHours | null) => putMyQuietHours(next),
    onMutate: (next) => void client.setQueryData(MY_QUIET_KEY, next),
    onSuccess(saved) {
      if (isNewest()) client.setQueryData(MY_QUIET_KEY, saved ?? null);
    },
    onError(error) {
      onError?.(error);
      if (isNewest()) void client.invalidateQueries({ queryKey: MY_QUIET_KEY });
    },
  });
}
