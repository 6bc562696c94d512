import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { FILM_LOOKS } from './filmLooks';
import { keepAwake } from '../sound/keepAwake';

export interface RecordedFilm {
  uri: string;
  mimeType: string;
  /** Of its name, without the dot. */
  ending: string;
}

export interface FilmCameraHandle {
  /** Ends by itself after so many seconds; nothing when no film came out. */
  record: (maxSeconds: number) => Promise<RecordedFilm | null>;
  stop: () => void;
}

export interface FilmCameraProps {
  ref: Ref<FilmCameraHandle>;
  lens: 'front' | 'back';
  length: keyof typeof FILM_LOOKS;
  onReady: () => void;
}

/** Phones do not keep exactly to a bitrate, and an upload may have 200 MB: the camera ends in time. */
const MOST_BYTES = 195 * 1024 ** 2;

async function record(camera: CameraView | null, maxDuration: number): Promise<RecordedFilm | null> {
  // An iPhone keeps to the bitrate only for a named codec.
  const film = await camera?.recordAsync({ maxDuration, maxFileSize: MOST_BYTES, codec: 'avc1' });
  if (!film) return null;
  // Android writes an MP4, an iPhone a QuickTime film.
  const type = film.uri.endsWith('.mov')
    ? { mimeType: 'video/quicktime', ending: 'mov' }
    : { mimeType: 'video/mp4', ending: 'mp4' };
  return { uri: film.uri, ...type };
}

/** The picture of the camera over the whole of its parent, and a way to record it with sound. */
export function FilmCamera({ ref, lens, length, onReady }: FilmCameraProps) {
  const camera = useRef<CameraView>(null);
  const { lines, bitsPerSecond } = FILM_LOOKS[length];
  useImperativeHandle(ref, () => ({
    record: (maxDuration) => {
      const letSleep = keepAwake();
      return record(camera.current, maxDuration).finally(letSleep);
    },
    stop: () => camera.current?.stopRecording(),
  }));
  return (
    <CameraView
      ref={camera}
      mode="video"
      facing={lens}
      videoQuality={`${lines}p`}
      videoBitrate={bitsPerSecond}
      onCameraReady={onReady}
      style={StyleSheet.absoluteFill}
    />
  );
}
