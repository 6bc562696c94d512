/*
 * Lays out a bubble's photos: one alone keeps its own shape, more become a grid of up to four
 * tiles. Each tile opens the whole list at its own position, so photos beyond the fourth are still
 * reached from there.
 */
import { StyleSheet, View } from 'react-native';

import type { MessageAttachment } from '@/contract/groupMessage';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { AssetImage } from '@/media/show/AssetImage';

import { photoRatio } from '../card/photoRatio';
import { useOpenPhotos } from '../card/useOpenPhotos';

interface PhotoGridProps {
  photos: readonly MessageAttachment[];
  recyclingKey: string;
  onDoubleTap?: () => boolean;
  onLongPress?: () => void;
}

const MOST = 4;
const WIDE = 16 / 9;

/** The photos of a bubble, two by two; of three the first has a row of its own. The last tells how many follow. */
export function PhotoGrid({ photos, recyclingKey, onDoubleTap, onLongPress }: PhotoGridProps) {
  const open = useOpenPhotos(photos);
  // The position in the recycling key tells apart the pictures of one post. Grid tiles pass radius
  // 0, as the grid itself clips its corners.
  const draw = ({ assetId }: MessageAttachment, at: number, aspect: number, radius: number) => (
    <AssetImage
      {...{ assetId, onDoubleTap, onLongPress }}
      recyclingKey={`${recyclingKey} ${at}`}
      shape={{ aspect, radius }}
      onOpen={() => open(at)}
    />
  );
  const [first, second] = photos;
  if (first && !second) return draw(first, 0, photoRatio(first), 16);
  // Six photos give 2, so the fourth tile says "+2"; four or fewer give 0 or less and no count.
  const more = photos.length - MOST;
  return (
    <View style={styles.grid}>
      {photos.slice(0, MOST).map((photo, at) => {
        const isWide = at === 0 && photos.length === 3;
        return (
          <View key={photo.assetId} style={isWide ? styles.wide : styles.half}>
            {draw(photo, at, isWide ? WIDE : 1, 0)}
            {more > 0 && at === MOST - 1 ? (
              <View style={styles.more}>
                <ScaledText style={styles.count}>{`+${more}`}</ScaledText>
              </View>
            ) : null}
          </View>
        );
      })}
    </View>
  );
}

/**
 * Two halves at a 40% basis fit a row and grow to fill it, while a third would need 120% and
 * wraps. The count's veil ignores touches, so a press still reaches the photo below.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 3, borderRadius: 16, overflow: 'hidden' },
  wide: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  more: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(13,17,28,0.45)',
    pointerEvents: 'none',
  },
  count: { fontFamily: font.rn.bold, fontSize: 24, lineHeight: 30, color: '#FFFFFF' },
});
