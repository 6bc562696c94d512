/*
 * Draws the play button of a film, or the state of its upload while the film cannot be played yet.
 */
import { StyleSheet, View } from 'react-native';

import type { Asset } from '@/contract/asset';
import { Icon } from '@/kit/icons/Icon';

import { AssetState } from './AssetState';

interface PlayDiscProps {
  /**
   * Looked at only while ready is false: a failed one gives the warning sign, a missing one the
   * spinner.
   */
  asset?: Asset;
  ready: boolean;
  /**
   * A dark triangle on a white disc instead of a white one on a dark disc.
   */
  light?: boolean;
}

/** In the middle of a film that stands still. */
export const PlayDisc = ({ asset, ready, light = false }: PlayDiscProps) =>
  ready ? (
    <View style={[styles.disc, light && styles.light]}>
      <Icon name="play" solid size={22} color={light ? '#11151F' : '#FFFFFF'} style={styles.centred} />
    </View>
  ) : (
    <AssetState asset={asset} color="#FFFFFF" />
  );

const styles = StyleSheet.create({
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(13,17,28,0.6)',
  },
  light: { backgroundColor: 'rgba(255,255,255,0.94)' },
  // A triangle looks centred when it is not.
  centred: { marginLeft: 3 },
});
