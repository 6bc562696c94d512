/*
 * Draws the film at the back, the poster over it until the film reports its first picture, and the
 * captions on top. With no film given, the poster is all there is.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reel } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import { PlayerView } from '@/device/sound/player/PlayerView';
import { Icon } from '@/kit/icons/Icon';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';

import { CaptionOverlay } from './CaptionOverlay';
import type { ReelFilm } from './useReelPlayers';

/** A reel's film under its captions. Its poster stands until the first picture does. */
export function ReelPlayer({ reel, film }: { reel: Reel; film?: ReelFilm }) {
  const words = useStrings().reels.player;
  // A reel without a caption style is treated like one with "none": its lines are not drawn.
  const { playback, captionLines, captionStyle = 'none' } = reel;
  // Holds the film and not a mere yes, so a film that replaces it gets the poster back until its
  // own first picture.
  const [shown, setShown] = useState<ReelFilm>();
  const isFailed = playback.status === 'failed';
  // Without an address there is nothing to play: a note says failed for that status and processing
  // for any other.
  if (!playback.url) {
    return (
      <View style={[styles.frame, styles.note]}>
        <Icon name={isFailed ? 'alert-circle' : 'film'} size={28} color="#FFFFFF" />
        <Text style={{ color: '#FFFFFF' }}>{isFailed ? words.failed : words.processing}</Text>
      </View>
    );
  }
  return (
    <View style={styles.frame}>
      {film ? <PlayerView player={film.player} covers onFirstPicture={() => setShown(film)} /> : null}
      {film && shown === film ? null : (
        <Img uri={playback.thumbnailUrl} style={StyleSheet.absoluteFill} fallback={null} />
      )}
      {film && captionLines.length > 0 && captionStyle !== 'none' ? (
        <CaptionOverlay film={film} lines={captionLines} look={captionStyle} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: '#0A1024' },
  note: { alignItems: 'center', justifyContent: 'center', gap: 10 },
});
