/*
 * Sends a written answer as photographed pages with an optional note. `useAnswerPages` holds the
 * photos and their uploads, `AnswerPages` draws them, and `useSubmit` sends the finished uploads
 * from the bar. The plain sending page can take over while no page has been added.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';

import { takesWork } from '@/core/format/taskRules';
import { AnswerPages } from './AnswerPages';
import { NoteRow, usePageWords } from './pieces';
import { TaskFrame } from './TaskFrame';
import { type SendPageProps, TaskSendPhone } from './TaskSendPhone';
import { Tries } from './Tries';
import { useAnswerPages } from './useAnswerPages';
import { useSubmit, useWorkNote } from './useSendWork';

/** A written answer: a photo of each page. */
export function ExamAnswerPhone({ onSent, ...page }: SendPageProps) {
  const { communityId, task } = page;
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const { creatorFirst } = usePageWords(communityId);
  const answer = useAnswerPages(task);
  const [note, setNote] = useWorkNote(task);
  const [isPlain, setPlain] = useState(false);
  const submit = useSubmit(communityId, task);
  const frame = { ...page, tries: <Tries communityId={communityId} task={task} /> };
  // Both early returns come after the last hook, so the order of hooks stays the same when
  // `isPlain` changes. `onSent` is handed on by name because it was taken out of `page`.
  if (isPlain) return <TaskSendPhone {...page} onSent={onSent} />;
  if (!takesWork(task)) return <TaskFrame {...frame} />;
  const { pages, uploads } = answer;
  // Without `uploads` a press sends nothing. The note is trimmed: " done " is sent as "done", and
  // one of blanks alone adds no `body`.
  const send = () =>
    uploads &&
    submit.mutate(
      { ...uploads, ...(note.trim() && { body: note.trim() }) },
      {
        onError: (error) => showToast(error, { tone: 'failed' }),
        onSuccess: onSent,
      },
    );
  // With no pages the button's reason is to pick something first; after that it is the problem of
  // the pages, if there is one.
  return (
    <TaskFrame
      {...frame}
      bar={
        <Button
          send
          title={words.sendTo(creatorFirst)}
          loading={submit.isPending || answer.uploading}
          whyNot={pages.length === 0 ? tasks.pickFirst : answer.problem}
          onPress={send}
        />
      }
    >
      <AnswerPages answer={answer} />
      <FormCard>
        <NoteRow note={note} setNote={setNote} />
      </FormCard>
      {task.accepts.length > 1 && pages.length === 0 ? (
        <Button variant="quiet" title={words.otherWay} onPress={() => setPlain(true)} />
      ) : null}
    </TaskFrame>
  );
}
