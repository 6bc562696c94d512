import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms } from '@/core/queries/programReads';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';

const PROGRAM = '/v1/communities/{communityId}/programs/{programId}';

/** Left out, the run starts today. */
export type RunAction = { kind: 'start'; startOn?: string } | { kind: 'stop' } | { kind: 'restart' };

/** Starts, stops or restarts the member's own run. */
export function useProgramRun(communityId: string, programId: string) {
  const client = useQueryClient();
  const explain = useErrorText();
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  return useMutation({
    mutationFn(action: RunAction) {
      const params = { path: { communityId, programId } };
      if (action.kind === 'stop') return answerOf(api.POST(`${PROGRAM}/stop`, { params }));
      if (action.kind === 'restart') return answerOf(api.POST(`${PROGRAM}/restart`, { params }));
      const body = action.startOn ? { startOn: action.startOn } : {};
      return answerOf(api.POST(`${PROGRAM}/start`, { params, body }));
    },
    onError: (error) => showAlert(words.actionFailed, explain(error), [{ text: programs.ok }]),
    onSettled: () => invalidatePrograms(client, communityId),
  });
}
