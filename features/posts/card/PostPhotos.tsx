/*
 * Draws a post's photos in one frame: a single photo stands plainly, several become a horizontal
 * pager with arrows, a counter and, if asked for, dots. The page in sight is one state that
 * swiping and the arrows both set, and the counter, the dots and the choice of photos to mount
 * follow from it. Page offsets are multiples of one width, taken from the window until layout has
 * measured the real one. A press hands the photo's index to `useOpenPhotos`.
 */
import { useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';

import type { MessageAttachment } from '@/contract/groupMessage';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { AssetImage } from '@/media/show/AssetImage';
import { PageArrows } from '@/media/viewer/PageArrows';

import { photoRatio } from './photoRatio';
import { useOpenPhotos } from './useOpenPhotos';

interface PostPhotosProps {
  photos: readonly MessageAttachment[];
  radius: number;
  recyclingKey: string;
  onDoubleTap?: () => boolean;
  onLongPress?: () => void;
  ratio?: number;
  /** Shows which of several photos is in sight. */
  dots?: boolean;
}

/**
 * Also the width of a channel's post in a wide window, so that photos fill that card from side to
 * side.
 */
export const PHOTOS_MAX = 560;

/** The photos of a post side by side, one in sight at a time. */
export function PostPhotos(props: PostPhotosProps) {
  const { photos, radius, recyclingKey, onDoubleTap, onLongPress, ratio, dots = false } = props;
  const open = useOpenPhotos(photos);
  const scroller = useRef<ScrollViewInstance>(null);
  const { c } = useTheme();
  // In a single column the window tells the width; a pane corrects it once.
  const [measured, setMeasured] = useState(0);
  const window = useWindowDimensions();
  // Zero means not measured yet: a window of 400 then gives 400, one of 1200 gives 560.
  const width = measured || Math.min(window.width, PHOTOS_MAX);
  const [page, setPage] = useState(0);
  const [first] = photos;
  // Has to stay below the hooks, which must run in the same order even when there are no photos.
  if (!first) return null;
  // The first photo sets the shape for the whole row, so the frame keeps its height from page to
  // page.
  const aspect = ratio ?? photoRatio(first);
  const many = photos.length > 1;
  // Photos are mounted up to one past the page in sight: on page 0 of five, the first two. The
  // others leave an empty view of full width, without which the offsets of the pages would be
  // wrong.
  const drawn = photos.map((photo, at) => (
    <View key={photo.assetId} style={many && { width }}>
      {at <= page + 1 ? (
        <AssetImage
          assetId={photo.assetId}
          recyclingKey={`${recyclingKey} ${at}`}
          shape={{ aspect, radius: 0 }}
          onOpen={() => open(at)}
          onDoubleTap={onDoubleTap}
          onLongPress={onLongPress}
        />
      ) : null}
    </View>
  ));
  // Sets the page at once and jumps without animation, so the scroller passes no pages in between
  // that `onScroll` would report.
  const turnTo = (next: number) => {
    setPage(next);
    scroller.current?.scrollTo({ x: next * width, animated: false });
  };
  // Attached for several photos alone, since a single one takes its width from the frame.
  // `onScroll` divides by this width and rounds: at 400 wide, an offset of 700 is 1.75 and so page
  // 2.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setMeasured(nativeEvent.layout.width);
  return (
    <View style={styles.strip} onLayout={many ? measure : undefined}>
      <View style={[styles.frame, { borderRadius: radius }]}>
        {many ? (
          <ScrollView
            ref={scroller}
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={100}
            onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
          >
            {drawn}
          </ScrollView>
        ) : (
          drawn
        )}
        <PageArrows small page={page} count={photos.length} onPage={turnTo} />
        {many ? (
          <View style={styles.badge}>
            <KitIcon name="image" size={14} color="#FFFFFF" />
            <ScaledText style={styles.count}>{`${page + 1}/${photos.length}`}</ScaledText>
          </View>
        ) : null}
      </View>
      {many && dots ? (
        <View style={styles.dots}>
          {photos.map(({ assetId }, at) => (
            <View
              key={assetId}
              style={[styles.dot, { backgroundColor: at === page ? c.primary : c.track }]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The photos are drawn with radius 0, and the frame rounds them by clipping. The badge takes no
 * touches, so a press on it reaches the photo below.
 */
const styles = StyleSheet.create({
  strip: { width: '100%', maxWidth: PHOTOS_MAX, alignSelf: 'center' },
  frame: { width: '100%', overflow: 'hidden', borderCurve: 'continuous' },
  badge: {
    position: 'absolute',
    right: 10,
    top: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: 'rgba(13,17,28,0.55)',
    backdropFilter: 'blur(6px)',
    pointerEvents: 'none',
  } as object,
  count: { fontFamily: font.rn.semibold, fontSize: fs.meta, lineHeight: lh.meta, color: '#FFFFFF' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: 10 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
