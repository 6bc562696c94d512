import { useQueryClient } from '@tanstack/react-query';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { sameAccount } from '@/core/cache/sessionOwner';
import { remindersKey } from '@/core/queries/reminders';
import { planKey } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';

import { editCachedCards } from './cachedCards';

interface Wish {
  card: WhatsOnCard;
  on: boolean;
}

/**
 * The bell changes at once, and goes back when the platform refuses: on every card of the item, as those of the overview
 * are not read again for it.
 */
export function useRemind() {
  const client = useQueryClient();
  const mark = (key: string, reminded: boolean) =>
    editCachedCards(client, (card) => (card.key === key ? { ...card, reminded } : card));
  return useMutation({
    // One after the other: of two quick taps the later one must hold.
    scope: { id: 'whats-on-reminders' },
    mutationFn: ({ card: { kind, id }, on }: Wish) => {
      const params = { path: { kind, id } };
      return answerOf(
        on
          ? api.POST('/v1/whats-on/reminders/{kind}/{id}', { params })
          : api.DELETE('/v1/whats-on/reminders/{kind}/{id}', { params }),
      );
    },
    onMutate: ({ card, on }) => {
      mark(card.key, on);
      return { isSamePerson: sameAccount() };
    },
    onError: (_error, { card, on }, started) => {
      if (started?.isSamePerson()) mark(card.key, !on);
    },
    onSettled: () => {
      void client.invalidateQueries({ queryKey: planKey });
      void client.invalidateQueries({ queryKey: remindersKey });
    },
  });
}
