/*
 * Records spoken feedback and sends it as a note, and uploads pages that were marked by hand. The
 * two end differently: a voice take is posted from here, while the pages are only handed to the
 * parent, which sends their id with the score. As long as either is unfinished, the parent is told
 * why the work has to wait. A take is kept together with its upload id until the note has arrived,
 * so a failed try goes on where it stopped.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { SaidError } from '@/core/api/SaidError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { submissionQuery, submissionsKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { useVoiceRecorder } from '@/features/chat/voice/useVoiceRecorder';
import type { VoiceTake } from '@/features/chat/voice/VoiceTake';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Row } from '@/kit/rows/Row';
import { useHeldFile } from '@/media/storage/useHeldFile';
import { startUpload } from '@/media/uploads/startUpload';
import { failedUploadText } from '@/media/uploads/uploadErrors';
import { useFileUpload } from '@/media/uploads/useFileUpload';

import { clock } from '../send/takeClock';
import { fileOf, forgetFilesOf, takeOfFile, useKeptFiles } from '../send/useKeptFiles';

/**
 * The id is what goes to the server with the score; the name is for display.
 */
export interface MarkedPages {
  uploadId: string;
  name: string;
}

interface ReviewExtrasProps {
  communityId: string;
  submissionId: string;
  marked: MarkedPages | null;
  /**
   * Null takes the pages out again.
   */
  setMarked: (marked: MarkedPages | null) => void;
  /** Gets why the work cannot go back yet. */
  onWait: (why: string | null) => void;
}

/**
 * Three minutes. At the limit the recorder hands over its take, which then waits to be sent like
 * one that was kept from before.
 */
const MOST_MS = 180_000;
/**
 * A total of zero gives 0 and not NaN; 50 of 200 gives 25.
 */
const percent = (sent: number, total: number) => (total ? Math.round((sent / total) * 100) : 0);

/** Feedback that is spoken, and pages that were marked by hand. */
export function ReviewExtras({ communityId, submissionId, marked, setMarked, onWait }: ReviewExtrasProps) {
  const client = useQueryClient();
  const {
    newPost,
    nicheB: { task: words },
  } = useStrings();
  // Shown as a hint only. Unlike lost pages, it does not by itself keep the work from going back.
  const [problem, setProblem] = useState<string | null>(null);
  /** Why the marked pages did not arrive. Work that went back without them would look unmarked. */
  const [lostPages, setLostPages] = useState<string | null>(null);
  const [pct, setPct] = useState(0);
  // Kept until it has arrived: minutes of spoken feedback are not said again.
  const [take, setTake] = useState<VoiceTake | null>(null);
  /** Null until the take has arrived. */
  const [assetId, setAssetId] = useState<string | null>(null);
  useHeldFile(take?.uri);
  const rec = useVoiceRecorder({ maxMs: MOST_MS, prefix: 'feedback', onLimit: setTake });
  const pages = useFileUpload({
    purpose: 'submission',
    types: ['image/*', 'application/pdf'],
    usual: 'application/pdf',
  });
  // A take, a running recording or a running upload each count as unsaved. Marked pages that have
  // arrived are the parent's to guard.
  useLeaveGuard(null, { unsaved: take !== null || rec.recording || pages.upload !== null });
  const keptAs = `feedback.${submissionId}.take`;
  useKeptFiles(keptAs, take ? [{ file: fileOf(take), assetId }] : [], ([kept]) => {
    // A kept take arrives later than the first render, and must not replace one that the reviewer
    // has made or begun meanwhile.
    if (!kept || take || rec.recording) return;
    setTake(takeOfFile(kept.file));
    setAssetId(kept.assetId);
  });
  // Ends a running recording or uses the waiting take, uploads it unless that was done before, and
  // then posts the note with the upload's id.
  const send = useMutation({
    async mutationFn() {
      const made = rec.recording ? await rec.stop() : take;
      if (!made) throw new SaidError(words.failed);
      // Set before the upload begins, so that a recording which has just been stopped is still
      // there for another try if the network fails.
      setTake(made);
      setPct(0);
      let voiceUploadId = assetId;
      // An id here means that an earlier try got through the upload and failed later, so only the
      // note may be missing.
      if (voiceUploadId) {
        // Its answer may have been lost.
        const now = await client.fetchQuery({ ...submissionQuery(communityId, submissionId), staleTime: 0 });
        // The note did arrive the first time. Returning here counts as success and clears the
        // take, without a second copy of the same feedback.
        if (now.notes.some(({ voice }) => voice?.uploadId === voiceUploadId)) return now;
      } else {
        const { done } = startUpload(fileOf(made), 'submission', (sent, total) =>
          setPct(percent(sent, total)),
        );
        voiceUploadId = await done;
        // Stored before the note is posted: if that fails, the next try starts from this id and
        // does not send the file again.
        setAssetId(voiceUploadId);
      }
      // Whole milliseconds and never less than one: 0.4 would round to 0 and goes out as 1.
      const body = { voiceUploadId, voiceDurationMs: Math.max(1, Math.round(made.ms)) };
      const params = { path: { communityId, submissionId } };
      return answerOf(
        api.POST('/v1/communities/{communityId}/submissions/{submissionId}/notes', { params, body }),
      );
    },
    onSuccess() {
      // Its page may have been left.
      forgetFilesOf(keptAs);
      setTake(null);
      setAssetId(null);
      setProblem(null);
      void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    },
    onError: (failure) => setProblem(failedUploadText(failure, words.failed)),
  });
  async function record() {
    setProblem(null);
    // Trouble comes back as a value and not as an exception. A refused microphone gets words of
    // its own, since another try alone would not help.
    const trouble = await rec.start();
    if (trouble) setProblem(trouble === 'denied' ? words.micDenied : words.failed);
  }
  async function drop() {
    setTake(null);
    // Left in place, the old id would make the next take skip its upload and go out with the
    // recording that was just removed.
    setAssetId(null);
    await rec.cancel();
  }
  async function attach() {
    setProblem(null);
    setLostPages(null);
    try {
      // Without a file in the answer, pages that were attached before stay as they are.
      const file = await pages.pick();
      if (file) setMarked({ uploadId: file.id, name: file.name });
    } catch (failure) {
      setLostPages(failedUploadText(failure, newPost.uploadFailed));
    }
  }
  const { upload } = pages;
  const hasVoice = rec.recording || take || send.isPending;
  // One reason at a time: a running upload first, then pages that were lost, then the voice. A
  // failed upload therefore blocks until it is tried again or removed.
  const wait = upload ? words.pagesFirst : (lostPages ?? (hasVoice ? words.voiceFirst : null));
  // Runs when the reason changes, and also when the callback does, so the parent should pass a
  // stable one; a state setter is.
  useEffect(() => onWait(wait), [onWait, wait]);
  // Sending is asked first, because the take is still set while it goes out and would otherwise
  // show its length instead of the progress.
  const voiceMeta = send.isPending
    ? words.uploading(pct)
    : rec.recording
      ? words.recording(clock(rec.ms))
      : take
        ? words.recordedFor(clock(take.ms))
        : words.recordVoiceMeta;
  // The main voice button does three things by state: it starts a recording, stops and sends it in
  // one press, or sends a take that waits.
  return (
    <FormCard>
      <FormRow label={words.reviewExtras} hint={problem ?? lostPages ?? words.reviewExtrasHelp}>
        <Row
          wrap
          style={styles.row}
          title={words.recordVoice}
          meta={voiceMeta}
          right={
            <>
              {(rec.recording || take) && !send.isPending ? (
                <Button variant="mini" kitIcon="x" title={words.remove} onPress={() => void drop()} />
              ) : null}
              <Button
                variant="mini"
                kitIcon={rec.recording || take ? 'check' : 'mic'}
                title={rec.recording ? words.stop : take ? words.sendVoice : words.record}
                loading={send.isPending}
                onPress={() => (rec.recording || take ? send.mutate() : void record())}
              />
            </>
          }
        />
        <Row
          wrap
          style={styles.row}
          title={words.markedPages}
          meta={
            upload
              ? words.uploading(percent(upload.sent, upload.total))
              : marked
                ? words.markedReady(marked.name)
                : words.markedMeta
          }
          right={
            <>
              {lostPages ? (
                <Button variant="mini" kitIcon="x" title={words.remove} onPress={() => setLostPages(null)} />
              ) : null}
              <Button
                variant="mini"
                kitIcon={marked ? 'x' : 'file'}
                title={marked ? words.remove : words.attach}
                disabled={upload !== null}
                onPress={() => (marked ? setMarked(null) : void attach())}
              />
            </>
          }
        />
      </FormRow>
    </FormCard>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 0 } });
