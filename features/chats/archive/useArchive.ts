/*
 * Archiving edits the cached list of archived chats first and asks the platform afterwards. The
 * write then either confirms the edit or turns it round and has the list read again, and a toast
 * tells the outcome. Callers pass a key and the wanted state, so archiving, unarchiving and the
 * toast's undo share one path.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { ArchivedChat } from '@/contract/directMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { useStrings } from '@/core/locale/useStrings';
import { archivedChatsQuery } from '@/core/queries/archivedChats';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

interface Toggle {
  key: ArchivedChat;
  on: boolean;
}

export const isSameChat = (a: ArchivedChat, b: ArchivedChat) =>
  a.kind === b.kind && a.subjectId === b.subjectId;

async function send({ key, on }: Toggle) {
  if (on) await answerOf(api.POST('/v1/me/archived-chats', { body: key }));
  else await answerOf(api.DELETE('/v1/me/archived-chats/{kind}/{subjectId}', { params: { path: key } }));
}

/** Moves a chat into the archive or out of it at once, and back when the platform does not follow. */
export function useArchive() {
  const client = useQueryClient();
  const words = useStrings().chat.archive;
  const { queryKey } = archivedChatsQuery();

  function show({ key, on }: Toggle) {
    // The key is taken out before it may be added, so running the edit again leaves one entry and
    // not two. A list that is not cached yet stays unset, because keys is undefined and is
    // returned as it is.
    const edit = () =>
      client.setQueryData(
        queryKey,
        (keys) => keys && [...keys.filter((other) => !isSameChat(other, key)), ...(on ? [key] : [])],
      );
    edit();
    repeatAfterReads(client.getQueryCache(), queryKey, edit);
  }

  const toggle = useMutation({
    mutationFn: send,
    onMutate: show,
    onError: (_error, { key, on }) => {
      show({ key, on: !on });
      void client.invalidateQueries({ queryKey });
    },
    onSuccess: (_answer, done) => {
      show(done);
      // Without a cached list the edit had nothing to change, so the list is marked for a read.
      if (!client.getQueryData(queryKey)) void client.invalidateQueries({ queryKey });
    },
  });
  const { mutateAsync } = toggle;

  // Undo calls archive again with on false, and that toast carries no action, so undo goes one
  // step deep.
  const archive = ({ key, on }: Toggle): void =>
    void mutateAsync({ key, on }).then(
      () =>
        showToast(on ? words.archived : words.unarchived, {
          icon: 'archive',
          action: on ? { label: words.undo, run: () => archive({ key, on: false }) } : undefined,
        }),
      () => showToast(words.failed, { tone: 'failed' }),
    );
  return archive;
}
