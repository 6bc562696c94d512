import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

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
  onReady: () => void;
}

/** The picture of the camera over the whole of its parent, and a way to record it with sound. */
export function FilmCamera({ ref, lens, onReady }: FilmCameraProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    record: async (maxDuration) => {
      const film = await camera.current?.recordAsync({ maxDuration });
      return film ? { uri: film.uri, mimeType: 'video/mp4', ending: 'mp4' } : null;
    },
    stop: () => camera.current?.stopRecording(),
  }));
  return (
    <CameraView
      ref={camera}
      mode="video"
      facing={lens}
      videoQuality="1080p"
      onCameraReady={onReady}
      style={StyleSheet.absoluteFill}
    />
  );
}
