/*
 * Keeps the reader's reminders as one cached list and turns single ones on or off before the
 * server has answered. Both hooks read that list and write through the same mutation. A flip first
 * changes the cached list, then goes to the server, and if refused is taken back by itself. Once
 * no other flip is under way, the list is read again.
 */
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';

import type { Reminder } from '@/contract/reminders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { momentNow } from '@/core/clock/platformTime';
import { remindersKey, remindersQuery } from '@/core/queries/reminders';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

interface Flip {
  kind: string;
  targetId: string;
  on: boolean;
}

/**
 * Shared by each use of the mutation, so that flips from other buttons are counted too.
 */
const FLIPS = ['reminder flips'];

const isOf = (kind: string, targetId: string) => (reminder: Reminder) =>
  reminder.kind === kind && reminder.targetId === targetId;

const without = (list: Reminder[], { kind, targetId }: Flip) =>
  list.filter((each) => !isOf(kind, targetId)(each));

/** Shows a flip at once. */
export async function applyFlip(client: QueryClient, flip: Flip) {
  // A read already under way could otherwise land after the flip and overwrite it.
  await client.cancelQueries({ queryKey: remindersKey });
  const before = client.getQueryData(remindersKey);
  const { kind, targetId, on } = flip;
  const added = on ? [{ kind, targetId, communityId: '', createdAt: momentNow() }] : [];
  client.setQueryData(remindersKey, [...without(before ?? [], flip), ...added]);
  return { before };
}

/** Takes back this flip alone: others may have been made since. */
function undoFlip(client: QueryClient, flip: Flip, before: Reminder[] | undefined) {
  const others = without(client.getQueryData(remindersKey) ?? [], flip);
  // With no list before and no other flip in it, the query goes back to having no data. Otherwise
  // only this entry is restored: if A was turned off, B was turned on and A is refused, [B]
  // becomes [B, A].
  if (!before && others.length === 0) void client.resetQueries({ queryKey: remindersKey });
  else
    client.setQueryData(remindersKey, [...others, ...(before ?? []).filter(isOf(flip.kind, flip.targetId))]);
}

export async function sendFlip({ kind, targetId, on }: Flip) {
  const params = { path: { kind, targetId } };
  const path = '/v1/me/reminders/{kind}/{targetId}';
  await answerOf(on ? api.PUT(path, { params }) : api.DELETE(path, { params }));
}

function refreshLive(client: QueryClient, inCommunities: boolean) {
  // The second part of a community's key is skipped, so the live lists of all communities match.
  void client.invalidateQueries({
    predicate: ({ queryKey: [first, , third] }) =>
      first === 'live' ||
      first === 'niche-widget' ||
      (inCommunities && first === 'communities' && third === 'live'),
  });
}

function useFlip(inCommunities: boolean, onFailed?: (error: Error) => void) {
  const client = useQueryClient();
  return useMutation({
    mutationKey: FLIPS,
    // One after the other, so that a quick "on, off" cannot arrive as "off, on".
    scope: { id: 'reminders' },
    mutationFn: sendFlip,
    onMutate: (flip) => applyFlip(client, flip),
    // The undo needs the list from before the flip, which is missing if onMutate itself failed.
    onError: (error, flip, applied) => {
      undoFlip(client, flip, applied?.before);
      onFailed?.(error);
    },
    // Runs after success and failure alike. The flip that settles is still counted here, so 1
    // means that it is the last: of two flips, the first sees 2 and skips the reading, and the
    // second sees 1 and reads.
    onSettled: (_answer, _error, { kind }) => {
      // A list that is read while a flip waits would not hold that flip.
      if (client.isMutating({ mutationKey: FLIPS }) <= 1) {
        void client.invalidateQueries({ queryKey: remindersKey });
        readWhatsOnAgain(client);
      }
      if (kind === 'live') refreshLive(client, inCommunities);
    },
  });
}

/** For one button that reminds of one thing. */
export function useReminder(kind: string, targetId: string | null | undefined) {
  const list = useQuery({ ...remindersQuery(), enabled: Boolean(targetId) });
  const { mutate, isPending, error } = useFlip(true);
  const explain = useErrorText();
  // Off until the list has come, and without a target.
  const on = Boolean(targetId && list.data?.some(isOf(kind, targetId)));
  const turn = (next: boolean) => {
    if (targetId) mutate({ kind, targetId, on: next });
  };
  return {
    on,
    ready: !list.isLoading,
    busy: isPending,
    failed: error !== null,
    error: error && explain(error),
    set: () => turn(true),
    clear: () => turn(false),
    toggle: () => turn(!on),
  };
}

/** For a list with a switch on each row. A failure is told in a toast. */
export function useReminderList(enabled = true) {
  const explain = useErrorText();
  const { data } = useQuery({ ...remindersQuery(), enabled });
  // Here the live lists of communities are not read again, unlike with the single button.
  const { mutate } = useFlip(false, (error) => showToast(explain(error), { tone: 'failed' }));
  const isOn = (kind: string, targetId: string) => data?.some(isOf(kind, targetId)) ?? false;
  return {
    isOn,
    // The new state is the opposite of what the list holds at the press, earlier flips included.
    flip: (kind: string, targetId: string) => mutate({ kind, targetId, on: !isOn(kind, targetId) }),
  };
}
