/*
 * Shows a set of pictures in a full-window dialog, one page per picture, with a bar on top for the
 * count and the close button. `Pager` reports page turns and `ZoomPage` reports zooming;
 * `Pictures` holds both as state, and uses the zoom to stop the pager's finger scrolling. The
 * close button, a fling down and the dialog itself end in `closeImage`, which empties the store of
 * open pictures.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { Grad } from '@/kit/pictures/Grad';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { closeImage } from './openImage';
import { Pager } from './Pager';
import { ZoomPage } from './ZoomPage';

/**
 * `index` counts from 0 and has to lie within `images`; `openImage` clamps it before it stores it.
 */
interface ImageViewerProps {
  images: readonly string[];
  index: number;
}

export function ImageViewer(props: ImageViewerProps) {
  // The key joins the index and the addresses, so another set or another start mounts `Pictures`
  // anew. Without it the page state here and in `Pager` would stay where it was, as both read
  // `index` only on mounting.
  return (
    <ModalWindow open isPage onClose={closeImage} animation="fade">
      <Pictures key={`${props.index} ${props.images.join(' ')}`} {...props} />
    </ModalWindow>
  );
}

function Pictures({ images, index }: ImageViewerProps) {
  const { top } = useSafeAreaInsets();
  const { close } = useStrings().buy;
  // Counts from 0, while the bar adds one: `index` 2 of five pictures reads "3 / 5".
  const [page, setPage] = useState(index);
  const [isEnlarged, setEnlarged] = useState(false);
  // A single picture has no count; the empty `View` in its place keeps a child before the close
  // button, so that `space-between` still pushes the button to the right.
  return (
    <View style={styles.window}>
      <Pager
        items={images}
        start={index}
        isHeld={isEnlarged}
        onPage={(next) => {
          setPage(next);
          // Arrows and keys turn pages even while `isHeld` stops the finger. Without this reset
          // the page they lead to would start with swiping locked.
          setEnlarged(false);
        }}
      >
        {(uri, _, size) => <ZoomPage uri={uri} onFlingDown={closeImage} onZoom={setEnlarged} {...size} />}
      </Pager>
      <View style={[styles.bar, { paddingTop: top + 8 }]}>
        <Grad colors={['rgba(0,0,0,0.45)', 'rgba(0,0,0,0)']} angle={180} />
        {images.length > 1 ? <Text style={styles.count}>{`${page + 1} / ${images.length}`}</Text> : <View />}
        <Press role="button" aria-label={close} hitSlop={10} onPress={closeImage} style={styles.close}>
          <KitIcon name="x" size={22} color="#FFFFFF" />
        </Press>
      </View>
    </View>
  );
}

/**
 * The bar lies over the picture, so `box-none` lets touches beside the close button through to it.
 */
const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: '#000000' },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingHorizontal: 16,
    paddingBottom: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  count: {
    fontFamily: font.rn.semibold,
    fontSize: 15,
    lineHeight: 20,
    color: '#FFFFFF',
    pointerEvents: 'none',
  },
  close: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
});
