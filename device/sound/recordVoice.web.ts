import { keepFile } from '../files/browserFiles';
import type { VoiceRecording } from './recordVoice';

const endingOf = (type: string) => (type.includes('webm') ? 'webm' : type.includes('ogg') ? 'ogg' : 'm4a');

/** Records with the microphone. `onEnd` gets the file of a recording that ends by itself, also when it is broken off. */
export async function recordVoice(
  maxMs: number,
  onEnd: (uri: string | null) => void,
): Promise<VoiceRecording> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const release = () => stream.getTracks().forEach((track) => track.stop());
  const parts: Blob[] = [];
  let recorder: MediaRecorder;
  try {
    recorder = new MediaRecorder(stream);
    recorder.addEventListener('dataavailable', ({ data }) => data.size && parts.push(data));
    recorder.start(1000);
  } catch (error) {
    release();
    throw error;
  }
  const startedAt = performance.now();
  let endedAt: number | null = null;

  const file = new Promise<string | null>((resolve) => {
    recorder.addEventListener('stop', () => {
      endedAt ??= performance.now();
      clearTimeout(limit);
      release();
      const sound = new Blob(parts, { type: recorder.mimeType.split(';')[0] });
      // The address says what the file is: nothing else about it travels on.
      resolve(sound.size ? keepFile(sound, 'Audio', '', `#voice.${endingOf(sound.type)}`) : null);
    });
  });
  const end = () => {
    if (recorder.state !== 'inactive') recorder.stop();
    return file;
  };
  let isStopped = false;
  void file.then((uri) => isStopped || onEnd(uri));
  const limit = setTimeout(end, maxMs);
  return {
    length: () => (endedAt ?? performance.now()) - startedAt,
    stop: () => {
      isStopped = true;
      return end();
    },
  };
}
