/*
 * Saves a change to a community's consult settings and gives the page the state of that save, with
 * any error already put into words.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { ConsultSettingsChange } from '@/contract/consults';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { consultKeys } from '@/core/queries/consults';
import { useMutation } from '@/core/writes/useMutation';

/** One save serves a whole page: its state follows the newest change. */
export function useSaveConsultSettings(communityId: string) {
  const client = useQueryClient();
  const explain = useErrorText();
  const save = useMutation({
    mutationFn: (body: ConsultSettingsChange) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/consult/settings', {
          params: { path: { communityId } },
          body,
        }),
      ),
    // Puts the server's answer in the cache, so whatever reads these settings shows the new ones
    // without another request.
    onSuccess: (saved) => client.setQueryData(consultKeys.settings(communityId), saved),
  });
  return {
    saving: save.isPending,
    saved: save.isSuccess,
    error: save.error ? explain(save.error) : null,
    // The callback belongs to this one save and runs only if it succeeds, for instance to leave
    // the page.
    onSave: (change: ConsultSettingsChange, onSaved?: () => void) =>
      save.mutate(change, { onSuccess: onSaved }),
  };
}
