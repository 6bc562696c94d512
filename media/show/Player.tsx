import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { type VideoHandle, VideoSurface } from '@/device/sound/VideoSurface';

import { claimPlayback, releasePlayback } from '../assets/playback';

interface PlayerProps {
  url: string;
  /** The asset's. */
  id: string;
}

/** Plays the film in its frame at once. Whatever else plays stops. */
export function Player({ url, id }: PlayerProps) {
  const video = useRef<VideoHandle>(null);
  useEffect(() => {
    const claim = `video:${id}`;
    claimPlayback(claim, () => video.current?.pause());
    video.current?.play();
    return () => releasePlayback(claim);
  }, [id]);
  useFocusEffect(useCallback(() => () => video.current?.pause(), []));
  return <VideoSurface ref={video} url={url} controls style={StyleSheet.absoluteFill} />;
}
