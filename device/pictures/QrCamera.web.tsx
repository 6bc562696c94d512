/*
 * Shows the rear camera and searches its picture for a QR code about five times a second. One
 * effect owns the stream and the timer, and its stop function serves unmounting and a failed start
 * alike.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import type { QrCameraProps } from './QrCamera';
import { qrCodeIn } from './qrCodeIn';

const EVERY_MS = 200;

export function QrCamera({ onCode }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onCode);
  useEffect(() => {
    let stream: MediaStream | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let gone = false;
    const look = async () => {
      const picture = video.current;
      // The width is 0 until the video has a first frame.
      if (picture?.videoWidth) {
        const text = await qrCodeIn(picture, picture.videoWidth, picture.videoHeight);
        if (text && !gone) tell(text);
      }
      // Set only after the search has ended, so slow searches never overlap.
      if (!gone) timer = setTimeout(() => void look(), EVERY_MS);
    };
    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      // Unmounting before the stream came had nothing to close, so stop runs again with it.
      if (gone || !video.current) return stop();
      video.current.srcObject = stream;
      await video.current.play();
      await look();
    };
    const stop = () => {
      gone = true;
      clearTimeout(timer);
      for (const track of stream?.getTracks() ?? []) track.stop();
    };
    void start().catch(stop);
    return stop;
  }, []);
  return <video ref={video} muted playsInline style={{ ...fill, objectFit: 'cover' }} />;
}

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
