import { useRef, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { askPermission } from '@/media/permissions/askPermission';

import type { Attachments } from '../attach/useAttachments';
import type { ComposerSubmit } from '@/features/posts/writing/ComposerSubmit';
import { useVoiceRecorder } from '../voice/useVoiceRecorder';
import type { VoiceTake } from '../voice/VoiceTake';

const LONGEST_MS = 5 * 60_000;
/** A finger that slipped is no voice note. */
const SHORTEST_MS = 700;

interface Options {
  files: Attachments;
  commentsEnabled: boolean;
  onSubmit: (message: ComposerSubmit) => Promise<boolean>;
}

/** A composer's voice note: recorded, heard again, sent by itself. */
export function useVoiceNote({ files, commentsEnabled, onSubmit }: Options) {
  const words = useStrings().chatMedia;
  const [take, setTake] = useState<VoiceTake | null>(null);
  const [isSending, setSending] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const starting = useRef(false);
  const recorder = useVoiceRecorder({ maxMs: LONGEST_MS, onLimit: setTake });

  async function start() {
    if (recorder.recording || starting.current || take) return;
    starting.current = true;
    setError(null);
    try {
      const permission = await askPermission('mic');
      const outcome = permission === 'granted' ? await recorder.start() : null;
      setRefused(permission === 'denied' || outcome === 'denied');
      if (outcome === 'failed') setError(words.recordFailed);
    } finally {
      starting.current = false;
    }
  }

  async function sendTake(voice: VoiceTake) {
    const { uri, name, mimeType, size, ms } = voice;
    setError(null);
    for (const each of files.pending) if (each.uri === uri) files.dismiss(each.key);
    setTake(voice);
    setSending(true);
    try {
      const durationSeconds = Math.max(1, Math.round(ms / 1000));
      const attachment = await files.upload({ uri, name, mimeType, size, durationSeconds });
      if (!attachment) return;
      // From here on the note is one of the composer's files: a refused one stays among them.
      const isSent = await onSubmit({
        body: '',
        attachments: [attachment],
        silent: false,
        commentsEnabled,
        pinAfterSending: false,
      });
      setTake(null);
      if (isSent) files.remove(attachment.assetId);
    } finally {
      setSending(false);
    }
  }

  const stop = async () => setTake(await recorder.stop());

  /** For a recording that was held: it goes out when the finger lets go. */
  async function stopAndSend() {
    const voice = await recorder.stop();
    if (voice && voice.ms >= SHORTEST_MS) await sendTake(voice);
  }

  function drop() {
    for (const each of files.pending) if (each.uri === take?.uri) files.dismiss(each.key);
    setTake(null);
  }

  return {
    take,
    isSending,
    isRefused,
    error: error ?? files.pending.find(({ uri }) => uri === take?.uri)?.error ?? null,
    recording: recorder.recording,
    ms: recorder.ms,
    start,
    stop,
    stopAndSend,
    cancel: recorder.cancel,
    drop,
    send: () => (take && !isSending ? sendTake(take) : undefined),
  };
}

export type VoiceNote = ReturnType<typeof useVoiceNote>;
