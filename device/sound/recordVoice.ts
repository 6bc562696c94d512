import { AudioModule, type AudioRecorder, RecordingPresets, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

import { keepAwake } from './keepAwake';

export interface VoiceRecording {
  /** Milliseconds so far. */
  length: () => number;
  /** Ends it and frees the microphone; the address of the file, if one came out. */
  stop: () => Promise<string | null>;
}

const { ios, android, web: _web, ...common } = RecordingPresets.HIGH_QUALITY!;
const options = { ...common, ...(Platform.OS === 'ios' ? ios : android) };

const allowRecording = (allowsRecording: boolean) =>
  setAudioModeAsync({ allowsRecording, playsInSilentMode: true });

/** Records with the microphone. `onEnd` gets the file when the recording reaches its longest length. */
export async function recordVoice(
  maxMs: number,
  onEnd: (uri: string | null) => void,
): Promise<VoiceRecording> {
  await allowRecording(true);
  const recorder: AudioRecorder = new AudioModule.AudioRecorder(options);
  const letSleep = keepAwake();
  let isOver = false;
  const finish = () => {
    isOver = true;
    letSleep();
    listener.remove();
    allowRecording(false).catch(() => undefined);
  };
  const listener = recorder.addListener('recordingStatusUpdate', ({ isFinished, hasError, url }) => {
    if (!isFinished || isOver) return;
    finish();
    // What a failed recording leaves behind cannot be played.
    onEnd(url ?? (hasError ? null : recorder.uri));
  });
  try {
    await recorder.prepareToRecordAsync();
    recorder.record({ forDuration: maxMs / 1000 });
  } catch (error) {
    finish();
    throw error;
  }
  return {
    length: () => recorder.currentTime * 1000,
    stop: async () => {
      if (isOver) return null;
      isOver = true;
      try {
        // Android tells here whether a file came out: a full phone leaves one that nobody can play.
        const ended = (await recorder.stop()) as { url?: string } | null | undefined;
        return ended ? (ended.url ?? null) : recorder.uri;
      } finally {
        finish();
      }
    },
  };
}
