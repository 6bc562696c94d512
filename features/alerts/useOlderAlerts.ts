import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Notification } from '@/contract/notification';
import { ALERTS_AT_FIRST, olderNotificationsQuery } from '@/core/queries/notifications';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

/** The alerts behind the newest ones: a hundred more each time they are asked for. */
export function useOlderAlerts(newest: readonly Notification[]) {
  const client = useQueryClient();
  const [most, setMost] = useState(ALERTS_AT_FIRST);
  const read = useQuery({ ...olderNotificationsQuery(most), enabled: false }).data?.notifications;
  const { mutate, isPending } = useMutation({
    mutationFn: (next: number) => client.fetchQuery({ ...olderNotificationsQuery(next), staleTime: 0 }),
    onSuccess: (_, next) => setMost(next),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const ids = new Set(newest.map(({ id }) => id));
  const end = newest.at(-1)?.createdAt ?? '';
  return {
    // What has been told again since stands among the newest.
    older: read?.filter(({ id, createdAt }) => createdAt <= end && !ids.has(id)) ?? [],
    hasMore: (read ?? newest).length >= most,
    isReading: isPending,
    readMore: () => mutate(most + ALERTS_AT_FIRST),
  };
}
