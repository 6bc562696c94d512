import { useQueryClient } from '@tanstack/react-query';

import type { WhatsOnPrefs } from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { comingUpKey, prefsQuery } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';

/** Replaces the whole record: send it only on top of preferences that have been read. */
export function useSavePrefs() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (body: WhatsOnPrefs) => answerOf(api.PUT('/v1/me/whats-on-prefs', { body })),
    onSuccess: (saved) => {
      client.setQueryData(prefsQuery().queryKey, saved);
      void client.invalidateQueries({ queryKey: comingUpKey });
    },
  });
}
