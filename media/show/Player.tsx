import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { type VideoHandle, VideoSurface } from '@/device/sound/VideoSurface';

import { claimPlayback, releasePlayback } from '../assets/playback';

interface PlayerProps {
  url: string;
  /** The asset's. */
  id: string;
  muted?: boolean;
  /** Plays on when its page is in front again. What was paused by hand stays so. */
  goesOn?: boolean;
}

/** Plays the film in its frame at once. Whatever else plays stops. */
export function Player({ url, id, muted, goesOn = false }: PlayerProps) {
  const video = useRef<VideoHandle>(null);
  const wasLeft = useRef(false);
  const claim = `video:${id}`;
  const play = useCallback(() => {
    claimPlayback(claim, () => video.current?.pause());
    video.current?.play();
  }, [claim]);
  useEffect(() => {
    play();
    return () => releasePlayback(claim);
  }, [claim, play]);
  useFocusEffect(
    useCallback(() => {
      if (goesOn && wasLeft.current) play();
      return () => {
        wasLeft.current = video.current?.pause() ?? false;
      };
    }, [goesOn, play]),
  );
  return <VideoSurface ref={video} url={url} controls muted={muted} style={StyleSheet.absoluteFill} />;
}
