import { useState } from 'react';

import type { Submission } from '@/contract/tasks';
import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useVoiceRecorder } from '@/features/chat/voice/useVoiceRecorder';
import type { VoiceTake } from '@/features/chat/voice/VoiceTake';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { useVoice } from '@/media/show/useVoice';
import { useHeldFile } from '@/media/storage/useHeldFile';
import { startUpload } from '@/media/uploads/startUpload';
import { failedUploadText } from '@/media/uploads/uploadErrors';

import type { ChildTask } from '@/core/format/taskRules';
import { fileOf, filesKey, takeOfFile, useKeptFiles } from './useKeptFiles';
import { useSubmit } from './useSendWork';

const MOST_MS = 180_000;

/** One take of a speaking task: recorded, heard again and sent. */
export function useSpeakingTake(
  communityId: string,
  task: ChildTask,
  onSent: (submission: Submission) => void,
) {
  const { tasks } = useStrings();
  const [take, setTake] = useState<VoiceTake | null>(null);
  /** Null until the take has arrived. */
  const [assetId, setAssetId] = useState<string | null>(null);
  const [pct, setPct] = useState<number | null>(null);
  const [error, setError] = useState<string | null>(null);
  useHeldFile(take?.uri);
  const rec = useVoiceRecorder({ maxMs: MOST_MS, prefix: 'speaking', onLimit: setTake });
  const voice = useVoice(take?.uri ?? 'take', take?.uri ?? null);
  const submit = useSubmit(communityId, task);
  useLeaveGuard(null, { unsaved: rec.recording });
  useKeptFiles(filesKey(task, 'take'), take ? [{ file: fileOf(take), assetId }] : [], ([kept]) => {
    if (!kept || take || rec.recording) return;
    setTake(takeOfFile(kept.file));
    setAssetId(kept.assetId);
  });
  async function upload(made: VoiceTake) {
    setPct(0);
    const { done } = startUpload(fileOf(made), 'submission', (sent, total) =>
      setPct(total ? Math.round((sent / total) * 100) : 0),
    );
    const id = await done;
    setAssetId(id);
    setPct(null);
    return id;
  }
  const send = useMutation({
    async mutationFn() {
      if (!take) throw new Error('nothing recorded');
      // Another child may be picked while it uploads.
      const { placeId } = task;
      const uploadId = assetId ?? (await upload(take));
      return submit.mutateAsync({ uploadId, durationMs: take.ms, ...(placeId && { placeId }) });
    },
    onSuccess: onSent,
    onError(problem) {
      setPct(null);
      // Its page may have been left: whoever sent it thinks that it is handed in.
      showToast(problem instanceof ApiError ? problem : failedUploadText(problem, tasks.uploadFailed), {
        tone: 'failed',
        sub: task.title,
      });
    },
  });
  return {
    take,
    rec,
    playing: voice.isPlaying,
    pct,
    error,
    send,
    listen: voice.toggle,
    async start() {
      setError(null);
      setTake(null);
      setAssetId(null);
      const trouble = await rec.start();
      if (trouble) setError(trouble === 'denied' ? tasks.speak.micDenied : tasks.speak.failed);
    },
    async stop() {
      const made = await rec.stop();
      if (made) setTake(made);
      else setError(tasks.speak.failed);
    },
  };
}

export type SpeakingTake = ReturnType<typeof useSpeakingTake>;
