import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { onBeat } from '@/core/clock/onBeat';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { type VideoHandle, VideoSurface } from '@/device/sound/VideoSurface';

import { claimPlayback, releasePlayback } from '../assets/playback';

interface PlayerProps {
  url: string;
  /** The asset's. */
  id: string;
  muted?: boolean;
  /**
   * What is filmed at this moment plays on when its page or the app is in front again, unless it was paused by hand, and
   * when the network is back: that of its viewer, or of its host.
   */
  goesOn?: boolean;
  /** Begins once it is pressed. */
  still?: boolean;
}

const AGAIN_MS = 5000;

/** Plays the film in its frame at once. Whatever else plays stops. */
export function Player({ url, id, muted, goesOn = false, still = false }: PlayerProps) {
  const video = useRef<VideoHandle>(null);
  const wasLeft = useRef(false);
  const claim = `video:${id}`;
  const play = useCallback(() => {
    claimPlayback(claim, () => video.current?.pause());
    video.current?.play();
  }, [claim]);
  useEffect(() => {
    if (!still) play();
    return () => releasePlayback(claim);
  }, [claim, play, still]);
  useFocusEffect(
    useCallback(() => {
      if (goesOn && wasLeft.current) play();
      return () => {
        wasLeft.current = video.current?.pause() ?? false;
      };
    }, [goesOn, play]),
  );
  // Each look at what is live may sign its address anew, with which it would begin again, and stand still.
  const [first] = useState(url);
  const [hasStopped, setStopped] = useState(false);
  const isInFront = useScreenFocused();
  useEffect(() => {
    if (!hasStopped || !isInFront) return undefined;
    return onBeat(AGAIN_MS, () => {
      setStopped(false);
      video.current?.reopen(url);
    });
  }, [hasStopped, isInFront, url]);
  return (
    <VideoSurface
      ref={video}
      url={goesOn ? first : url}
      controls
      muted={muted}
      onStop={goesOn ? () => setStopped(true) : undefined}
      style={StyleSheet.absoluteFill}
    />
  );
}
