/*
 * One sheet both registers a squad and joins one, with `entry` choosing the words, the fields and
 * the call. Sending goes through `orFind`, which pairs the call with a fresh read of the
 * tournament, so a request whose answer was lost can still count as done. Success updates the
 * cache before closing; failure leaves the sheet open with what was typed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { orFind } from '@/core/api/orFind';
import { shortDateTime } from '@/core/format/shortDate';
import { typedCode } from '@/core/format/typedCode';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { announce } from '@/device/announce';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Sheet } from '@/kit/sheet/Sheet';

import { joinSquad, registerSquad } from '../tournamentCalls';

export type Entry = 'register' | 'join';

interface RegisterSheetsProps {
  communityId: string;
  tournament: Tournament;
  /**
   * Null closes the sheet without unmounting this component, so the typed text lives on for as
   * long as the parent keeps it mounted.
   */
  entry: Entry | null;
  onClose: () => void;
}

/** Registers a squad, or joins one by its code. */
export function RegisterSheets({ communityId, tournament, entry, onClose }: RegisterSheetsProps) {
  const client = useQueryClient();
  const words = useStrings().tournaments;
  // Holds the squad's name when registering and the code when joining. A solo cup shows no field
  // for it, and `ign` is then sent as the squad's name too.
  const [first, setFirst] = useState('');
  const [ign, setIgn] = useState('');
  const path = { communityId, tournamentId: tournament.id };
  const isJoin = entry === 'join';
  const isAlone = tournament.format === 'solo';
  const enter = useMutation({
    mutationFn: () =>
      orFind(
        () =>
          isJoin
            ? joinSquad(path, typedCode(first), ign.trim())
            : registerSquad(path, isAlone ? ign.trim() : first.trim(), ign.trim()),
        async () => {
          // `staleTime: 0` forces a real request, since a cached copy could still show the state
          // from before the send. Going from no squad to one, or from one id to another, proves
          // success; an unchanged id gives undefined.
          const cup = await client.fetchQuery({
            ...tournamentQuery(communityId, tournament.id),
            staleTime: 0,
          });
          // Whoever joins friends was in a squad of their own before.
          return cup.mySquad && cup.mySquad.id !== tournament.mySquad?.id ? cup : undefined;
        },
      ),
    // `saved` is either the answer to the call or the tournament that the later read found, so
    // both ways end alike.
    onSuccess(saved) {
      // The page turns into the squad's own.
      client.setQueryData(tournamentQuery(communityId, tournament.id).queryKey, saved);
      void client.invalidateQueries({ queryKey: tournamentsKey(communityId) });
      readWhatsOnAgain(client);
      onClose();
      announce(words.entered(saved.title, shortDateTime(saved.startsAt)));
    },
    onError(error) {
      showToast(error, { tone: 'failed' });
      // The copy on screen may be out of date after a refusal, for example about free places, so
      // it is read again.
      void client.invalidateQueries({ queryKey: tournamentsKey(communityId) });
    },
  });
  const label = isJoin ? words.code : words.squadName;
  // The squad that somebody registered alone ends, and with it its place.
  const joinTitle = tournament.mySquad ? words.changeTitle : words.joinTitle;
  // Blanks do not count as input: the button needs a trimmed `ign` and, unless the cup is solo, a
  // trimmed first field.
  return (
    <Sheet
      open={entry !== null}
      title={isJoin ? joinTitle : words.registerTitle}
      onClose={onClose}
      footer={
        <Button
          send
          title={isJoin ? words.join : words.register}
          loading={enter.isPending}
          disabled={!(isAlone || first.trim()) || !ign.trim()}
          onPress={() => enter.mutate()}
        />
      }
    >
      <FormCard>
        {isAlone ? null : (
          <FormRow label={label}>
            <RowInput
              aria-label={label}
              value={first}
              onChangeText={setFirst}
              autoCapitalize={isJoin ? 'characters' : 'words'}
              maxLength={40}
            />
          </FormRow>
        )}
        <FormRow label={words.ign}>
          <RowInput aria-label={words.ign} value={ign} onChangeText={setIgn} maxLength={40} />
        </FormRow>
      </FormCard>
    </Sheet>
  );
}
