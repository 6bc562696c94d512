import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { type VideoHandle, VideoSurface } from '@/device/VideoSurface';

import { claimPlayback, releasePlayback } from '../assets/playback';

interface PlayerProps {
  url: string;
  /** The asset's. */
  id: string;
  playing: boolean;
}

/** The film in a frame. Whatever else plays stops when it starts. */
export function Player({ url, id, playing }: PlayerProps) {
  const video = useRef<VideoHandle>(null);
  useEffect(() => {
    if (!playing) return undefined;
    const claim = `video:${id}`;
    claimPlayback(claim, () => video.current?.pause());
    video.current?.play();
    return () => releasePlayback(claim);
  }, [playing, id]);
  useFocusEffect(useCallback(() => () => video.current?.pause(), []));
  return <VideoSurface ref={video} url={url} controls={playing} style={StyleSheet.absoluteFill} />;
}
