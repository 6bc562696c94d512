/*
 * Lets a player give up their place, after asking them first. Confirming starts the write; its
 * answer goes straight into the cached tournament, and the community's tournaments are then read
 * again.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Tournament } from '@/contract/tournaments';
import { orFind } from '@/core/api/orFind';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { tournamentQuery, tournamentsKey } from '@/core/queries/tournaments';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';

import { withdraw } from '../tournamentCalls';

/** For a player who can't come: a friend has the place then. */
export function Withdraw({ communityId, t }: { communityId: string; t: Tournament }) {
  const client = useQueryClient();
  const { tournaments: words, common } = useStrings();
  const cup = tournamentQuery(communityId, t.id);
  // The second function looks whether the withdrawal is already in effect: staleTime 0 makes
  // fetchQuery ask the server instead of taking the cached copy, and only a tournament without
  // mySquad counts as found.
  const { mutate, isPending } = useMutation({
    mutationFn: () =>
      orFind(
        () => withdraw({ communityId, tournamentId: t.id }),
        async () => {
          const now = await client.fetchQuery({ ...cup, staleTime: 0 });
          return now.mySquad ? undefined : now;
        },
      ),
    // Either way the result is a whole tournament, so it can replace the cached one under the same
    // key.
    onSuccess(saved) {
      client.setQueryData(cup.queryKey, saved);
      readWhatsOnAgain(client);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => void client.invalidateQueries({ queryKey: tournamentsKey(communityId) }),
  });
  // Nothing is sent until the player confirms.
  const askFirst = () =>
    confirmAction({
      title: words.withdrawTitle,
      message: words.withdrawBody,
      confirmLabel: words.withdraw,
      cancelLabel: common.cancel,
      onConfirm: () => mutate(),
    });
  return <Button variant="secondary" title={words.withdraw} loading={isPending} onPress={askFirst} />;
}
