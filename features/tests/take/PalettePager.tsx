import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { PageArrows, usePageArrows } from '@/media/viewer/PageArrows';

const PAGE_GAP = 48;

interface PalettePagerProps {
  pages: readonly ReactNode[];
  at: number;
  onPage: (page: number) => void;
  /** The numbers that stand on a page, in words. */
  nameOf?: (page: number) => string;
  /** Lays out the cells of a page. */
  gridStyle?: StyleProp<ViewStyle>;
}

/** The numbers of many questions, a page at a time. */
export function PalettePager({ pages, at, onPage, nameOf, gridStyle }: PalettePagerProps) {
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollViewInstance>(null);
  const step = width + PAGE_GAP;
  const hasArrows = usePageArrows(pages.length);
  // The page that a finger has brought in sight: the pager is there already, and may still move.
  const swiped = useRef<number | null>(null);
  useEffect(() => {
    const isThere = swiped.current === at;
    swiped.current = null;
    if (width > 0 && !isThere) scroller.current?.scrollTo({ x: at * step, animated: false });
  }, [at, step, width]);
  if (pages.length < 2) return <View style={gridStyle}>{pages[0]}</View>;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width))}>
      {width === 0 ? (
        <View style={gridStyle}>{pages[at]}</View>
      ) : (
        <ScrollView
          ref={scroller}
          horizontal
          showsHorizontalScrollIndicator={false}
          snapToInterval={step}
          decelerationRate="fast"
          disableIntervalMomentum
          contentContainerStyle={{ gap: PAGE_GAP }}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => {
            const page = Math.round(nativeEvent.contentOffset.x / step);
            if (page === at || page < 0 || page >= pages.length) return;
            swiped.current = page;
            onPage(page);
          }}
        >
          {pages.map((page, place) => (
            <View key={place} style={[gridStyle, { width }]}>
              {page}
            </View>
          ))}
        </ScrollView>
      )}
      {hasArrows ? (
        <View style={styles.arrows}>
          <PageArrows small page={at} count={pages.length} nameOf={nameOf} onPage={onPage} />
        </View>
      ) : null}
    </View>
  );
}

// The arrows lie over what they stand in.
const styles = StyleSheet.create({ arrows: { height: 36, marginTop: 8 } });
