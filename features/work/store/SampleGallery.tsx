/*
 * Shows pictures as pages of a sideways scroller, with arrows and dots. The measured width ties
 * them together: it sizes each picture, turns the scroll offset into a page and turns the arrows'
 * page back into an offset.
 */
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { PageArrows } from '@/media/viewer/PageArrows';

import { SampleImage } from '../pieces/SampleImage';

/** A style's pictures, one a page. */
export function SampleGallery({ ids }: { ids: readonly string[] }) {
  // Zero until the first layout, which is why the scroll handler divides by at least 1.
  const [width, setWidth] = useState(0);
  // Follows the scroll position alone, as the arrows only scroll. At a width of 360 an offset of
  // 200 gives 0.56, rounded to page 1.
  const [page, setPage] = useState(0);
  const scroller = useRef<ScrollViewInstance>(null);
  return (
    <View style={styles.gallery} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / Math.max(width, 1)))}
      >
        {ids.map((id) => (
          <SampleImage key={id} id={id} open w={768} style={[styles.picture, { width }]} />
        ))}
      </ScrollView>
      <PageArrows
        small
        page={page}
        count={ids.length}
        onPage={(next) => scroller.current?.scrollTo({ x: next * width, animated: false })}
      />
      {ids.length > 1 ? (
        <View style={styles.dots}>
          {ids.map((id, at) => (
            <View key={id} style={[styles.dot, at === page && styles.current]} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The dots lie over the pictures but take no touches, so a swipe that begins on them still reaches
 * the scroller.
 */
const styles = StyleSheet.create({
  gallery: { height: 170, borderRadius: 18, borderCurve: 'continuous', overflow: 'hidden' },
  picture: { height: 170, borderRadius: 0 },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 10,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#FFFFFF', opacity: 0.6 },
  current: { width: 18, opacity: 1 },
});
