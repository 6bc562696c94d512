import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { cacheFiles } from '../files/cacheFiles';
import { FILM_LOOKS } from './filmLooks';
import { keepAwake } from '../sound/keepAwake';
import { mediaLength } from '../sound/mediaLength';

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

const filmed = () => cacheFiles(['Camera']).map(({ uri }) => uri);

async function record(camera: CameraView | null, maxDuration: number): Promise<RecordedFilm | null> {
  const before = filmed();
  let uri: string | undefined;
  try {
    // An iPhone keeps to the bitrate only for a named codec.
    uri = (await camera?.recordAsync({ maxDuration, maxFileSize: MOST_BYTES, codec: 'avc1' }))?.uri;
  } catch (failure) {
    // A phone that gets full ends a film so, though all of it until then is there.
    uri = filmed().find((film) => !before.includes(film));
    if (!uri || !(await mediaLength(uri))) throw failure;
  }
  if (!uri) return null;
  // Android writes an MP4, an iPhone a QuickTime film.
  const type = uri.endsWith('.mov')
    ? { mimeType: 'video/quicktime', ending: 'mov' }
    : { mimeType: 'video/mp4', ending: 'mp4' };
  return { uri, ...type };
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
