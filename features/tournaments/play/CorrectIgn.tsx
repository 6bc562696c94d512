/*
 * Offers a button that opens a sheet for changing the player's own `myIgn`. The server's answer
 * replaces the cached tournament, and the community's tournament queries are then marked stale
 * whether the save worked or failed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { NameSheet } from '@/kit/forms/NameSheet';

import { correctIgn } from '../tournamentCalls';

/** For a player who mistyped their name: withdrawing for it could cost the place. */
export function CorrectIgn({ communityId, t }: { communityId: string; t: Tournament }) {
  const client = useQueryClient();
  const words = useStrings().tournaments;
  // The sheet is mounted only while this is true, so each opening starts from the name that the
  // tournament holds at that time.
  const [isOpen, setOpen] = useState(false);
  const save = useMutation({
    mutationFn: (ign: string) => correctIgn({ communityId, tournamentId: t.id }, ign),
    onSuccess(saved) {
      // Written before the sheet closes, so the page behind it has the new name without waiting
      // for another read.
      client.setQueryData(tournamentQuery(communityId, t.id).queryKey, saved);
      setOpen(false);
    },
    // The sheet stays open after a failure, so the player can send the typed name again.
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => void client.invalidateQueries({ queryKey: tournamentsKey(communityId) }),
  });
  return (
    <>
      <Button variant="quiet" title={words.correctIgn} onPress={() => setOpen(true)} />
      {isOpen ? (
        <NameSheet
          title={words.correctIgn}
          label={words.ign}
          name={t.mySquad?.myIgn ?? ''}
          saveLabel={words.run.save}
          whyEmpty={words.needsIgn}
          busy={save.isPending}
          onSave={save.mutate}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
