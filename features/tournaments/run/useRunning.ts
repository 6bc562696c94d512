import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { orFind } from '@/core/api/orFind';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { changedFields } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { localField } from '@/kit/dates/localField';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { isWebLink, linkToSave } from '@/kit/richText/webLinks';

import { changeTournament } from '../tournamentCalls';
import { bracketToSave, type EditedRound, editedRounds, roundsOnTopOf, type Typing } from './rounds';
import { runChange, type RunText, unsetParts } from './runChange';

/** Puts a changed tournament in place of the one that was read. */
export function useTakeTournament(communityId: string) {
  const client = useQueryClient();
  return (saved: Tournament) => {
    client.setQueryData(tournamentQuery(communityId, saved.id).queryKey, saved);
    void client.invalidateQueries({ queryKey: tournamentsKey(communityId) });
  };
}

const textOf = ({ status, streamUrl, revealAt }: Tournament): RunText => ({
  status,
  reason: '',
  streamUrl: streamUrl ?? '',
  roomId: '',
  password: '',
  revealAt: localField(revealAt),
});

/**
 * What the creator is changing on a tournament, and its save. Only what was touched is held here: the rest follows
 * the record, which may be changed on another device while this page is open.
 */
export function useRunning(communityId: string, t: Tournament) {
  const client = useQueryClient();
  const { forms, tournaments } = useStrings();
  const { run } = tournaments;
  const take = useTakeTournament(communityId);
  const stored = textOf(t);
  const [touched, setTouched] = useState<Partial<RunText>>({});
  const [typing, setTyping] = useState<Typing | null>(null);
  const text = { ...stored, ...touched };
  const { dirty } = useLeaveGuard([touched, typing?.typed]);
  // The game is open beside it, and takes all the memory that a phone has.
  useKeptForm(`results.${t.id}`, { typing }, (kept) => setTyping(kept.typing));
  const save = useMutation({
    async mutationFn() {
      const now = await client.fetchQuery({ ...tournamentQuery(communityId, t.id), staleTime: 0 });
      const rounds = typing && roundsOnTopOf(now.bracket, typing);
      if (rounds) setTyping((more) => more && { ...more, sent: { now: rounds, opened: typing.typed } });
      const change = {
        ...runChange(now, { ...textOf(now), ...touched }, { linkToSave, parseLocalDateTime }),
        ...(rounds && { bracket: bracketToSave(rounds) }),
      };
      const send = () => changeTournament({ communityId, tournamentId: t.id }, change);
      // The same once more does no harm; a new save would put a new round on top of the one that has arrived.
      return orFind(send, send);
    },
    onMutate: () => ({ text, touched, typing }),
    onSuccess(saved, _, sent) {
      take(saved);
      const { roomId, password } = sent.text;
      const unset = unsetParts(sent.text);
      // What was changed meanwhile is still to be saved.
      setTouched((now) => ({
        ...(unset && { roomId, password }),
        ...changedFields({ opened: sent.touched, typed: now }),
      }));
      const written = sent.typing?.typed;
      setTyping((now) => (now && now.typed !== written ? now : null));
      showToast(unset ? run.notSet[unset] : run.saved, { icon: unset ? 'info' : 'check' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return {
    text,
    set: (change: Partial<RunText>) =>
      setTouched((now) => changedFields({ opened: stored, typed: { ...stored, ...now, ...change } })),
    rounds: typing?.typed ?? editedRounds(t.bracket),
    setRounds: (change: (rounds: EditedRound[]) => EditedRound[]) =>
      setTyping((now) => {
        const opened = now?.opened ?? editedRounds(t.bracket);
        return { ...now, opened, typed: change(now?.typed ?? opened) };
      }),
    save: () => save.mutate(),
    isSaving: save.isPending,
    isChanged: dirty,
    whyNot: text.streamUrl.trim() && !isWebLink(text.streamUrl) ? forms.notALink : null,
  };
}

export type Running = ReturnType<typeof useRunning>;
