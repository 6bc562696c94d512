import { useMutation, useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { notificationsKey } from '@/core/queries/keys';

/** Marks notifications as read, wherever they and their count are shown. */
export function useMarkRead() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (ids: string[]) => answerOf(api.POST('/v1/me/notifications/read', { body: { ids } })),
    onSuccess: () => client.invalidateQueries({ queryKey: notificationsKey }),
  }).mutate;
}
