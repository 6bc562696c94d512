import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  play: () => void;
  /** Answers whether it played. */
  pause: () => boolean;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoHandle>;
  url: string;
  /** Shows the player's own buttons; without them it takes no touches. */
  controls: boolean;
  /** How it begins: the player's own button may turn the sound on. */
  muted?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A film, whole within its frame. It stands still until it is told to play. */
export function VideoSurface({ ref, url, controls, muted = false, style }: VideoSurfaceProps) {
  const player = useVideoPlayer(url, (made) => {
    made.muted = muted;
  });
  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause() {
        const { playing } = player;
        player.pause();
        return playing;
      },
    }),
    [player],
  );
  return (
    <VideoView
      player={player}
      nativeControls={controls}
      contentFit="contain"
      style={[style, { pointerEvents: controls ? 'auto' : 'none' }]}
    />
  );
}
