import { useStrings } from '@/core/locale/useStrings';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { useVoiceRecorder } from '@/features/chat/voice/useVoiceRecorder';
import type { VoiceTake } from '@/features/chat/voice/VoiceTake';
import { showToast } from '@/kit/dialogs/showToast';
import { askPermission } from '@/media/permissions/askPermission';

const LONGEST_MS = 30_000;

/** Records how a word is said, and adds the take to the post's files. */
export function useSpokenWord(files: Attachments) {
  const { chatMedia, lightKinds } = useStrings();
  const keep = (take: VoiceTake | null) => {
    if (!take) return;
    const { ms, ...file } = take;
    void files.upload({ ...file, durationSeconds: Math.max(1, Math.round(ms / 1000)) });
  };
  const recorder = useVoiceRecorder({ maxMs: LONGEST_MS, prefix: 'word', onLimit: keep });

  async function start() {
    const permission = await askPermission('mic');
    const outcome = permission === 'granted' ? await recorder.start() : permission;
    if (outcome === 'denied') showToast(lightKinds.wordPost.micOff, { tone: 'failed' });
    if (outcome === 'failed') showToast(chatMedia.recordFailed, { tone: 'failed' });
  }

  return {
    isRecording: recorder.recording,
    isThere: files.done.some(({ kind }) => kind === 'audio') || files.pending.some(({ media }) => !media),
    toggle: () => void (recorder.recording ? recorder.stop().then(keep) : start()),
  };
}
