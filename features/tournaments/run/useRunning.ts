import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { BracketRound, Tournament } from '@/contract/tournaments';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { useMutation } from '@/core/writes/useMutation';
import { localField } from '@/kit/dates/localField';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { linkToSave } from '@/kit/richText/webLinks';

import { changeTournament } from '../tournamentCalls';
import { runChange, type RunText, unsetParts } from './runChange';

/** Puts a changed tournament in place of the one that was read. */
export function useTakeTournament(communityId: string) {
  const client = useQueryClient();
  return (saved: Tournament) => {
    client.setQueryData(tournamentQuery(communityId, saved.id).queryKey, saved);
    void client.invalidateQueries({ queryKey: tournamentsKey(communityId) });
  };
}

/** What the creator is changing on a tournament, and its save. */
export function useRunning(communityId: string, t: Tournament) {
  const { run } = useStrings().tournaments;
  const take = useTakeTournament(communityId);
  const [text, setText] = useState<RunText>(() => ({
    status: t.status,
    reason: '',
    streamUrl: t.streamUrl ?? '',
    roomId: '',
    password: '',
    revealAt: localField(t.revealAt),
  }));
  const [bracket, setBracket] = useState<BracketRound[]>(t.bracket);
  const guard = useLeaveGuard([text, bracket]);
  const save = useMutation({
    mutationFn: () =>
      changeTournament(
        { communityId, tournamentId: t.id },
        {
          ...runChange(t, text, { linkToSave, parseLocalDateTime }),
          ...(JSON.stringify(bracket) !== JSON.stringify(t.bracket) && { bracket }),
        },
      ),
    onSuccess(saved) {
      take(saved);
      guard.rebase();
      const unset = unsetParts(text);
      showToast(unset ? run.notSet[unset] : run.saved, { icon: unset ? 'info' : 'check' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return {
    text,
    set: (change: Partial<RunText>) => setText((now) => ({ ...now, ...change })),
    bracket,
    setBracket,
    save: () => save.mutate(),
    isSaving: save.isPending,
    isChanged: guard.dirty,
  };
}

export type Running = ReturnType<typeof useRunning>;
