import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { onAppState } from '../appState';

export interface VideoHandle {
  play: () => void;
  /** Answers whether it played. */
  pause: () => boolean;
  /** Plays what lies at this address, after it has failed. */
  reopen: (url: string) => void;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoHandle>;
  url: string;
  /** Shows the player's own buttons; without them it takes no touches. */
  controls: boolean;
  /** How it begins: the player's own button may turn the sound on. */
  muted?: boolean;
  /** It has failed, or come to its end; or its viewer is back from another app, behind which a phone lets no film play. */
  onStop?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A call stops the film as it rings, some time before its viewer leaves the app for it. A film that plays again sooner
 * has only stuttered.
 */
const RINGING_MS = 30_000;

/** A film, whole within its frame. It stands still until it is told to play. */
export function VideoSurface({ ref, url, controls, muted = false, onStop, style }: VideoSurfaceProps) {
  const player = useVideoPlayer(url, (made) => {
    made.muted = muted;
  });
  const stop = useEffectEvent(() => onStop?.());
  useEffect(() => {
    let stoppedAt = 0;
    let leftAt = 0;
    const listeners = [
      player.addListener('statusChange', ({ status }) => status === 'error' && stop()),
      player.addListener('playToEnd', () => stop()),
      player.addListener('playingChange', ({ isPlaying }) => {
        if (!isPlaying) stoppedAt = Date.now();
        else if (Date.now() - stoppedAt < RINGING_MS) stoppedAt = 0;
      }),
    ];
    // A film over the whole screen has a window of its own: to the app, that is another one.
    const stopFollowing = onAppState((state) => {
      if (state !== 'active') leftAt = Date.now();
      else if (leftAt && stoppedAt > leftAt - RINGING_MS) stop();
    });
    return () => {
      stopFollowing();
      for (const listener of listeners) listener.remove();
    };
  }, [player]);
  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause() {
        const { playing } = player;
        player.pause();
        return playing;
      },
      reopen(from) {
        // A player that has failed does not play again by itself.
        player
          .replaceAsync(from)
          .then(() => player.play())
          .catch(() => onStop?.());
      },
    }),
    [player, onStop],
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
