import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { useAsset } from '@/media/assets/useAsset';
import { PageArrows } from '@/media/viewer/PageArrows';

import { ProductImage } from '../kit/ProductImage';

interface PhotoProps {
  assetId?: string;
  seed: string;
}

/** Whoever buys a print sees all of it: a photo is shown whole, and its edges go on beside it. */
function Photo({ assetId, seed }: PhotoProps) {
  const { width = 0, height = 1 } = useAsset(assetId ?? '').data ?? {};
  const [boxRatio, setBoxRatio] = useState(0);
  if (!assetId) return <ProductImage assetId={assetId} seed={seed} w={768} fill square />;
  // A photo that is flatter than its box has room above and below.
  const isFlat = boxRatio > 0 && width / height > boxRatio;
  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => setBoxRatio(layout.width / layout.height)}
    >
      {(isFlat ? [styles.top, styles.bottom] : [styles.left, styles.right]).map((side, at) => (
        <View key={at} style={[isFlat ? styles.flatHalf : styles.half, side]}>
          <View style={[isFlat ? styles.flatEdge : styles.edge, side]}>
            <ProductImage assetId={assetId} seed={seed} w={96} fill square blurred />
          </View>
        </View>
      ))}
      <ProductImage assetId={assetId} w={768} fill square bare contain />
    </View>
  );
}

/** A product's photos, one beside the other. It fills its parent. */
export function PhotoPages({ keys, seed }: { keys: readonly string[]; seed: string }) {
  const [box, setBox] = useState({ width: 0, height: 0 });
  const [page, setPage] = useState(0);
  const scroller = useRef<ScrollViewInstance>(null);
  if (keys.length < 2) return <Photo assetId={keys[0]} seed={seed} />;
  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => setBox({ width: layout.width, height: layout.height })}
    >
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) =>
          setPage(Math.round(nativeEvent.contentOffset.x / Math.max(box.width, 1)))
        }
      >
        {keys.map((key) => (
          <View key={key} style={box}>
            <Photo assetId={key} seed={seed} />
          </View>
        ))}
      </ScrollView>
      <PageArrows
        small
        page={page}
        count={keys.length}
        onPage={(next) => scroller.current?.scrollTo({ x: next * box.width, animated: false })}
      />
      <View style={styles.dots}>
        {keys.map((key, at) => (
          <View key={key} style={[styles.dot, at === page && styles.current]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  half: { position: 'absolute', top: 0, bottom: 0, width: '50%', overflow: 'hidden' },
  flatHalf: { position: 'absolute', left: 0, right: 0, height: '50%', overflow: 'hidden' },
  left: { left: 0 },
  right: { right: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
  // So wide that only the edge of the picture is in sight.
  edge: { position: 'absolute', top: 0, bottom: 0, width: '800%' },
  flatEdge: { position: 'absolute', left: 0, right: 0, height: '800%' },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: '#FFFFFF', opacity: 0.55 },
  current: { width: 8, height: 8, opacity: 1 },
});
