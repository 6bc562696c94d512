import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  play: () => void;
  pause: () => void;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoHandle>;
  url: string;
  /** Shows the player's own buttons; without them it takes no touches. */
  controls: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A film, whole within its frame. It stands still until it is told to play. */
export function VideoSurface({ ref, url, controls, style }: VideoSurfaceProps) {
  const player = useVideoPlayer(url);
  useImperativeHandle(ref, () => ({ play: () => player.play(), pause: () => player.pause() }), [player]);
  return (
    <VideoView
      player={player}
      nativeControls={controls}
      contentFit="contain"
      style={[style, { pointerEvents: controls ? 'auto' : 'none' }]}
    />
  );
}
