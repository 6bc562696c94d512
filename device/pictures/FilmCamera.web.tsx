/*
 * Shows the browser's camera in a video element and records the same stream with sound. The effect
 * opens the stream and keeps it in a ref; record builds a MediaRecorder on it, and its stop event
 * settles the promise. Stopping by hand, by time limit or by unmounting therefore all end in the
 * same place.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import { keepFile } from '../files/browserFiles';
import type { FilmCameraProps, RecordedFilm } from './FilmCamera';
import { FILM_LOOKS } from './filmLooks';

export function FilmCamera({ ref, lens, length, onReady }: FilmCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const stream = useRef<MediaStream | null>(null);
  const recorder = useRef<MediaRecorder | null>(null);
  // Calls the latest onReady without making it a dependency, which would reopen the camera on each
  // new function.
  const tell = useEffectEvent(onReady);
  const { lines, bitsPerSecond } = FILM_LOOKS[length];
  useEffect(() => {
    let gone = false;
    const close = (old: MediaStream | null) => old?.getTracks().forEach((track) => track.stop());
    const start = async () => {
      const facingMode = lens === 'front' ? 'user' : 'environment';
      const opened = await navigator.mediaDevices.getUserMedia({
        video: { facingMode, height: { ideal: lines } },
        audio: true,
      });
      // The component may have gone, or the lens changed, while the browser was asking. This
      // stream is in no ref yet, so it must be closed here or the camera stays on.
      if (gone || !video.current) return close(opened);
      stream.current = opened;
      video.current.srcObject = opened;
      await video.current.play();
      tell();
    };
    // When the camera cannot be opened, onReady is not called and record gives null.
    start().catch(() => undefined);
    return () => {
      gone = true;
      // Ends the recording before its tracks, so what was filmed so far is still delivered.
      if (recorder.current?.state === 'recording') recorder.current.stop();
      close(stream.current);
      stream.current = null;
    };
  }, [lens, lines]);
  useImperativeHandle(ref, () => ({
    record: (maxSeconds) =>
      new Promise<RecordedFilm | null>((resolve, reject) => {
        if (!stream.current) return resolve(null);
        const parts: Blob[] = [];
        const made = new MediaRecorder(stream.current, { videoBitsPerSecond: bitsPerSecond });
        recorder.current = made;
        const limit = setTimeout(() => made.state === 'recording' && made.stop(), maxSeconds * 1000);
        made.addEventListener('dataavailable', ({ data }) => data.size && parts.push(data));
        made.addEventListener('error', () => reject(new Error('The recording failed')));
        made.addEventListener('stop', () => {
          clearTimeout(limit);
          // Cuts off the codecs: 'video/webm;codecs=vp8,opus' becomes 'video/webm'.
          const mimeType = made.mimeType.split(';', 1).join('') || 'video/webm';
          const film = new Blob(parts, { type: mimeType });
          const ending = mimeType.endsWith('mp4') ? 'mp4' : 'webm';
          // A recording without any data counts as no film.
          resolve(film.size ? { uri: keepFile(film, 'Camera'), mimeType, ending } : null);
        });
        return made.start();
      }),
    stop: () => recorder.current?.state === 'recording' && recorder.current.stop(),
  }));
  // Muted so that the microphone is not played back. The mirroring for the front lens is only on
  // the element; the recorded stream is not turned.
  return (
    <video
      ref={video}
      muted
      playsInline
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        transform: lens === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
