import { VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

import { engines } from './openPlayer';
import type { Player } from './Player';

export interface PlayerViewProps {
  player: Player;
  /** Fills its parent and is cut where it sticks out, instead of being seen whole. Fixed from the start. */
  covers?: boolean;
  /** Its first picture stands: what was shown in the meantime may go. */
  onFirstPicture?: () => void;
}

/** A player's picture within its parent, without any buttons. */
export function PlayerView({ player, covers = false, onFirstPicture }: PlayerViewProps) {
  const engine = engines.get(player);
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
