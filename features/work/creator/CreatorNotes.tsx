import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { WorkRequest } from '@/contract/workRequests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { refreshWork, workRequestQuery } from '@/core/queries/work';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

interface CreatorNotesProps {
  r: WorkRequest;
  communityId: string;
}

function useNotes({ r, communityId }: CreatorNotesProps) {
  const client = useQueryClient();
  const kept = r.creatorNotes ?? '';
  // Until something is typed, the notes are those of the newest answer.
  const [typed, setTyped] = useState<string | null>(null);
  const text = typed ?? kept;
  const save = useMutation({
    async mutationFn() {
      const path = { communityId, requestId: r.id };
      const { request } = await answerOf(
        api.PATCH('/v1/communities/{communityId}/work-requests/{requestId}/notes', {
          params: { path },
          body: { creatorNotes: text.trim() || null },
        }),
      );
      client.setQueryData(workRequestQuery(communityId, r.id).queryKey, request);
      setTyped((now) => (now === text ? null : now));
      void refreshWork(client, communityId);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const isChanged = text !== kept;
  const guard = useLeaveGuard(isChanged);
  return { text, setText: setTyped, save, isChanged, guard };
}

function Notes({ text, setText, save, isChanged }: ReturnType<typeof useNotes>) {
  const { work } = useStrings();
  return (
    <FormCard footer={work.notesHint}>
      <FormRow
        label={work.notesTitle}
        labelAction={
          <Button
            variant="mini"
            miniTone="soft"
            title={save.isSuccess && !isChanged ? work.saved : work.notesSave}
            aria-label={`${work.notesSave}: ${work.notesTitle}`}
            disabled={!isChanged}
            loading={save.isPending}
            onPress={() => save.mutate()}
          />
        }
      >
        <RowInput
          multiline
          aria-label={work.notesTitle}
          placeholder={work.notesPlaceholder}
          maxLength={2000}
          value={text}
          onChangeText={setText}
        />
      </FormRow>
    </FormCard>
  );
}

/** What the creator's side keeps to itself about a request. */
export const CreatorNotes = (props: CreatorNotesProps) => <Notes {...useNotes(props)} />;

/** The same over pages on which something else comes first. */
export function NotesSheet({ onClose, ...props }: CreatorNotesProps & { onClose: () => void }) {
  const { creatorPage } = useStrings().work;
  const notes = useNotes(props);
  return (
    <Sheet open title={creatorPage.notes} onClose={() => notes.guard.leave(onClose)}>
      <Notes {...notes} />
    </Sheet>
  );
}
