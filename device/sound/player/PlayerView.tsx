import { type VideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { keepAwake } from '../keepAwake';
import { engines } from './openPlayer';
import type { Player } from './Player';

export interface PlayerViewProps {
  player: Player;
  /** Fills its parent and is cut where it sticks out, instead of being seen whole. Fixed from the start. */
  covers?: boolean;
  /** Its first picture stands: what was shown in the meantime may go. */
  onFirstPicture?: () => void;
}

/** By itself a film that plays already leaves the screen to go dark behind a new view, as in a full frame, and stops. */
function useLight(engine?: VideoPlayer) {
  useEffect(() => {
    if (!engine) return undefined;
    let letSleep: (() => void) | null = null;
    function hold(isPlaying: boolean) {
      letSleep?.();
      letSleep = isPlaying ? keepAwake() : null;
    }
    hold(engine.playing);
    const listener = engine.addListener('playingChange', ({ isPlaying }) => hold(isPlaying));
    return () => {
      listener.remove();
      hold(false);
    };
  }, [engine]);
}

/** A player's picture within its parent, without any buttons. */
export function PlayerView({ player, covers = false, onFirstPicture }: PlayerViewProps) {
  const engine = engines.get(player);
  useLight(engine);
  return engine ? (
    <VideoView
      player={engine}
      nativeControls={false}
      contentFit={covers ? 'cover' : 'contain'}
      // The usual surface is not cut at its frame: it would lie over the films beside it.
      surfaceType={covers ? 'textureView' : 'surfaceView'}
      onFirstFrameRender={onFirstPicture}
      style={styles.fill}
    />
  ) : null;
}

const styles = StyleSheet.create({ fill: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
