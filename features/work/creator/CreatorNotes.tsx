import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { WorkRequest } from '@/contract/workRequests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { refreshWork, workRequestQuery } from '@/core/queries/work';
import { bothChanged } from '@/core/writes/bothChanged';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { StandsNow } from '@/kit/forms/StandsNow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

interface CreatorNotesProps {
  r: WorkRequest;
  communityId: string;
}

interface Typed {
  text: string;
  /** The notes as they stood when the typing began. */
  opened: string;
  /** What somebody else of the team has written meanwhile. */
  seen?: string;
}

function useNotes({ r, communityId }: CreatorNotesProps) {
  const client = useQueryClient();
  const { forms } = useStrings();
  const kept = r.creatorNotes ?? '';
  // Until something is typed, the notes are those of the newest answer.
  const [typed, setTyped] = useState<Typed | null>(null);
  // Sizes are noted while the phone shows a call or another chat.
  useKeptForm(`work-notes.${r.id}`, { typed }, (before) => setTyped(before.typed));
  const text = typed?.text ?? kept;
  const setText = (next: string) => setTyped((last) => ({ opened: kept, ...last, text: next }));
  const save = useMutation({
    async mutationFn() {
      const path = { communityId, requestId: r.id };
      const now = await client.fetchQuery({ ...workRequestQuery(communityId, r.id), staleTime: 0 });
      const others = bothChanged(
        { notes: now.creatorNotes ?? '' },
        { opened: { notes: typed?.opened }, typed: { notes: text }, seen: { notes: typed?.seen } },
      );
      if (others) {
        setTyped((last) => last && { ...last, seen: others.notes });
        return showToast(forms.changedMeanwhile, { tone: 'care' });
      }
      const { request } = await answerOf(
        api.PATCH('/v1/communities/{communityId}/work-requests/{requestId}/notes', {
          params: { path },
          body: { creatorNotes: text.trim() || null },
        }),
      );
      client.setQueryData(workRequestQuery(communityId, r.id).queryKey, request);
      // What was typed since goes on from here.
      setTyped((last) => (last && last.text !== text ? { text: last.text, opened: text } : null));
      void refreshWork(client, communityId);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const isChanged = text !== kept;
  const guard = useLeaveGuard(isChanged);
  return { text, setText, seen: typed?.seen, save, isChanged, guard };
}

interface NotesProps extends ReturnType<typeof useNotes> {
  /** The window around them has their name. */
  isTitled?: boolean;
}

function Notes({ text, setText, seen, save, isChanged, isTitled }: NotesProps) {
  const { work } = useStrings();
  return (
    <FormCard footer={isTitled ? undefined : work.notesHint}>
      <FormRow
        label={isTitled ? work.notesHint : work.notesTitle}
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
      <StandsNow text={seen} />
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
      <Notes {...notes} isTitled />
    </Sheet>
  );
}
