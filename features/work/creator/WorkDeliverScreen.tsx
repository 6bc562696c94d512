/*
 * Collects finished files with an optional note for each, an optional preview and a covering note,
 * and hands them over as one delivery. Uploads move from pending to done in the attachments hook;
 * the cards, the ids and the button's count come from the done ones. Notes and the preview choice
 * are held apart from the files and joined to them by asset id, so they are matched against the
 * present files when sending. A delivery that was taken lifts the leave guard and goes back.
 */
import { useState } from 'react';

import { ACCEPT_DAYS } from '@/contract/agreed/waits';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Note } from '@/kit/cards/Note';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { formatBytes } from '@/media/uploads/formatBytes';

import { FileLine } from '../pieces/FileLine';
import type { RequestPageProps } from '../request/RequestPageProps';
import { istDay } from '../workDays';
import { StepForm } from './StepForm';
import type { StepRoute } from './requestHref';
import { StepPage, useStepDone } from './StepPage';
import { whyFilesWait } from './whyFilesWait';

/** Hands finished files over. */
export const WorkDeliverScreen = (route: StepRoute) => (
  <StepPage {...route} can="deliver" title={useStrings().work.handOver.deliverTitle}>
    {(props) => <DeliverForm {...props} />}
  </StepPage>
);

function DeliverForm({ communityId, request: r, step }: RequestPageProps) {
  const { chatMedia, work } = useStrings();
  const words = work.handOver;
  const files = useAttachments('work_delivery', communityId);
  const [note, setNote] = useState('');
  // Keyed by asset id. Removing a file leaves its note here, and `send` passes over it.
  const [notes, setNotes] = useState<Readonly<Record<string, string>>>({});
  // Undefined means that nobody has chosen, null that the preview was switched off. With files a
  // and b and nothing left to pay, undefined gives a; switching a off gives null, and then there
  // is no preview. With a balance still due, undefined stays undefined and no file is marked.
  const [picked, setPicked] = useState<string | null>();
  // The number of pending uploads is watched too, so a file still on its way counts as work that
  // could be lost.
  const guard = useLeaveGuard([note, notes, files.done, files.pending.length]);
  // Some of the files would pass for all of them.
  const whole = files.pending.length > 0 ? [] : files.done;
  // What was sent before is none of the next delivery.
  useKeptForm(`delivery.${r.id}.${r.revisionsUsed}`, { note, notes, picked, files: whole }, (kept) => {
    // The parts come back together because the notes and the preview choice point at files by
    // asset id. While one of four uploads is pending, the kept list of files is empty, so there
    // may be none to restore.
    setNote(kept.note);
    setNotes(kept.notes);
    setPicked(kept.picked);
    files.restore(kept.files);
  });
  const done = useStepDone({ communityId, requestId: r.id });
  const first = firstName(r.requester.name);
  // It would count as accepted before the day that was agreed; with a reported problem it never does by itself.
  const isEarly = r.status === 'in_progress' && r.quote !== null && r.quote.deliverBy > istDay(ACCEPT_DAYS);
  // Keeps the order of the finished uploads; the first one is the preview offered above others.
  const fileIds = files.done.map(({ assetId }) => assetId);
  // Whoever has paid for all of it sees it before accepting: free changes end there.
  const preview = picked === undefined && r.balanceDuePaise === 0 ? fileIds[0] : picked;
  // A file without a name gets a general word, since the name also goes into the labels of its
  // remove button and note field.
  const named = files.done.map(({ assetId, name }) => ({ assetId, name: name ?? work.mto.file }));

  // Sends only finished uploads. The arguments are built from the render in which the button was
  // pressed.
  async function send() {
    // Goes through the files and not the notes, which drops notes of removed files. With files a
    // and b and the notes a " front ", b blank and c "old", only a with "front" is left.
    const written = fileIds.flatMap((id) => {
      const text = notes[id]?.trim();
      return text ? [[id, text] as const] : [];
    });
    // The chosen preview may have been removed since, so its id is sent only while it is among the
    // files. The preview and the file notes are left out when there are none, but the covering
    // note goes along even when blank.
    const isSent = await step.act('deliver', {
      note: note.trim(),
      fileIds,
      ...(preview && fileIds.includes(preview) && { previewFileId: preview }),
      ...(written.length > 0 && { fileNotes: Object.fromEntries(written) }),
    });
    // A refused step keeps the form open with its files and notes, ready for another try.
    if (!isSent) return;
    guard.release();
    done(words.delivered);
  }

  // An early delivery shows a note but does not hold the button. Finished files have their own
  // cards, so the strip is given pending ones only. The preview is a single id, so switching it on
  // for one file takes it from another.
  return (
    <StepForm
      {...{ communityId, step }}
      title={words.deliverTitle}
      purpose={words.deliverPurpose}
      action={fileIds.length > 0 ? words.sendFiles(fileIds.length) : words.sendFilesPlain}
      whyNot={whyFilesWait(files, words, words.noFiles)}
      onSend={send}
    >
      {isEarly ? <Note tone="gold" kitIcon="info" text={words.deliverOnce} /> : null}
      {named.map(({ assetId, name }) => (
        <FormCard key={assetId}>
          <FileLine
            name={name}
            meta={files.locals[assetId] && formatBytes(files.locals[assetId].size ?? 0)}
            trailing={
              <TopButton
                inset
                size={32}
                kitIcon="x"
                label={chatMedia.removeFailed(name)}
                onPress={() => files.remove(assetId)}
              />
            }
          />
          <FormRow optional label={words.fileNote}>
            <RowInput
              aria-label={`${words.fileNote}: ${name}`}
              maxLength={500}
              value={notes[assetId] ?? ''}
              onChangeText={(text) => setNotes({ ...notes, [assetId]: text })}
            />
          </FormRow>
          <SwitchRow
            title={words.preview}
            meta={words.previewHint(first)}
            on={preview === assetId}
            onChange={(on) => setPicked(on ? assetId : null)}
          />
        </FormCard>
      ))}
      <AttachmentStrip done={[]} pending={files.pending} onRemove={files.remove} onDismiss={files.dismiss} />
      <ButtonRow>
        <Button
          variant="secondary"
          kitIcon="file"
          title={words.addFile}
          onPress={() => void files.pickFiles()}
        />
        <Button
          variant="secondary"
          kitIcon="image"
          title={words.addPhoto}
          // The piece itself was paid for: nothing makes it smaller, as it does the photos of a chat.
          onPress={() => void files.pickFiles(['image/*', 'video/*'])}
        />
      </ButtonRow>
      <FormCard>
        <FormRow optional label={words.noteTo(first)}>
          <RowInput
            multiline
            aria-label={words.noteTo(first)}
            maxLength={2000}
            value={note}
            onChangeText={setNote}
          />
        </FormRow>
      </FormCard>
    </StepForm>
  );
}
