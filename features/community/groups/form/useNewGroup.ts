/*
 * Holds the values of the new group form and creates the group, which stands in the cached list
 * before the platform has answered. `create` starts the mutation with an id made on the device;
 * `apply` adds the expected group and closes the form, and `reconcile` later writes the answer
 * over it. After a refusal the values wait in `refused`, a map outside the hook, and the toast
 * leads back to the form, whose next mount picks them up.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { appendItem, patchItem } from '@/core/cache/listEdits';
import { sameAccount } from '@/core/cache/sessionOwner';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { groupsKey, myCommunitiesKey, myGroupsKey } from '@/core/queries/keys';
import { randomId } from '@/device/random';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { toHref } from '@/shell/toHref';

import { blankValues, expectedGroup, newGroupBody, type NewGroupValues } from './newGroupValues';

export interface NewGroupOptions {
  communityId: string;
  mastermind: boolean;
  paid: boolean;
  /**
   * Runs as soon as the group is in the cached list, so it must not rely on the platform having
   * accepted it.
   */
  onDone: () => void;
}

/** The form has closed by the time a refusal comes: what it held waits here for the next one. */
const refused = new Map<string, { id: string; values: NewGroupValues; isMine: () => boolean }>();

export function useNewGroup({ communityId, mastermind, paid, onDone }: NewGroupOptions) {
  const { createGroup: words, canSell } = useStrings();
  const isCreator = useMay(communityId)('creator');
  const explain = useErrorText();
  const client = useQueryClient();
  const router = useRouter();
  const key = groupsKey(communityId);
  // Both the route that the toast opens and the key in `refused`, so a mastermind and a plain
  // group of one community keep separate entries. A later refusal on the same path replaces the
  // earlier one.
  const formPath = `/(app)/community/${communityId}/groups/new${mastermind ? '?preset=mastermind' : ''}`;
  // The initialiser runs once per mount, which keeps the id the same through all renders and for
  // each press of the button.
  const [start] = useState(() => {
    // Reading does not remove the entry; it goes in `apply`, when the form is sent again. Closing
    // the reopened form without sending therefore loses nothing.
    const kept = refused.get(formPath);
    // Where only the answer was lost, the group is in the list by now.
    const isOpen = kept?.isMine() && !client.getQueryData(key)?.some(({ id }) => id === kept.id);
    return kept && isOpen ? kept : { id: randomId(), values: blankValues({ mastermind, paid }) };
  });
  const [values, setValues] = useState(start.values);
  // Has to be released in `apply` before `onDone`, as the values still differ from the start when
  // the form closes.
  const guard = useLeaveGuard(values);
  useKeptForm(`${formPath}.${paid}`, values, setValues);

  const creating = useOptimisticMutation({
    mutationFn: (id: string) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups', {
          params: { path: { communityId } },
          body: newGroupBody(id, values),
        }),
      ),
    keys: [key],
    apply(cache, id) {
      // Counted before the group is added: with three groups in the list it gets position 3, and 0
      // when no list is cached.
      const position = cache.getQueryData(key)?.length ?? 0;
      appendItem(cache, key, expectedGroup(communityId, newGroupBody(id, values), position), { at: 'end' });
      refused.delete(formPath);
      guard.release();
      onDone();
    },
    // The row is found by its id, which works because the expected group already carries the one
    // that was sent.
    reconcile: (cache, group) => patchItem<Group>(cache, key, group.id, group),
    // A helper who is limited to some groups runs the new one, too.
    invalidate: [key, myGroupsKey, myCommunitiesKey, typedKey('communities', communityId, 'paid-pending')],
    // The second line shows only when the form held a plan, the answer has no price and the user
    // may not act as creator. A free group has no plan, so it gets the plain message.
    onSuccess({ name, price }) {
      // The price waits until the creator is verified.
      const waits = newGroupBody(start.id, values).plan && !price && !isCreator;
      showToast(words.created(name), {
        icon: 'check',
        tone: 'done',
        ...(waits && { sub: canSell.creatorFirst }),
      });
    },
    onError(error, id) {
      // The id is kept along with the values, so a new attempt repeats the same group instead of
      // making a second one. The account check is taken now and asked when the form opens again.
      refused.set(formPath, { id, values, isMine: sameAccount() });
      showToast(words.failed(values.name.trim()), {
        tone: 'failed',
        sub: explain(error),
        action: { label: words.reopen, run: () => router.push(toHref(formPath)) },
      });
    },
  });

  return {
    values,
    // Merges into the latest state, so two changes in a row before a render do not undo each
    // other.
    change: (change: Partial<NewGroupValues>) => setValues((now) => ({ ...now, ...change })),
    create: () => creating.mutate(start.id),
    isCreating: creating.isPending,
  };
}
