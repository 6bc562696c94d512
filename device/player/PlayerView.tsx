import { VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

import { engines } from './openPlayer';
import type { Player } from './Player';

/** A player's picture, whole within its parent, without any buttons. */
export function PlayerView({ player }: { player: Player }) {
  const engine = engines.get(player);
  return engine ? (
    <VideoView player={engine} nativeControls={false} contentFit="contain" style={styles.fill} />
  ) : null;
}

const styles = StyleSheet.create({ fill: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
