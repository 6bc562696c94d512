/*
 * Shows pictures and films over the whole window, one to a page, and closes by the button, by a
 * pull downwards or by the window itself. Pages knows which page is in front and whether its photo
 * is enlarged. Pager reports the page and ViewerPhoto the zoom; from these follow which film
 * plays, whether the pager is held and whether a pull may begin. The close button lies outside the
 * moving view, so it stays in place during a pull.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { Press } from '@/kit/press/Press';

import { Pager } from '../viewer/Pager';
import { usePullDown } from './usePullDown';
import { ViewerPhoto } from './ViewerPhoto';
import { ViewerVideo } from './ViewerVideo';

export interface MediaItem {
  kind: 'image' | 'video';
  assetId: string;
}

interface MediaViewerProps {
  items: readonly MediaItem[];
  start: number;
  onClose: () => void;
}

/** A message's pictures and films, one to a page. */
export const MediaViewer = (props: MediaViewerProps) => (
  <ModalWindow open isPage onClose={props.onClose} animation="fade">
    <Pages {...props} />
  </ModalWindow>
);

function Pages({ items, start, onClose }: MediaViewerProps) {
  const { top } = useSafeAreaInsets();
  const { close } = useStrings().uiKit;
  // Begins at start, so that a film opened directly plays without waiting for a change of page. A
  // later change of start does not move it.
  const [active, setActive] = useState(start);
  // While a photo is enlarged, a moving finger belongs to the photo: neither paging nor pulling
  // may take it.
  const [isEnlarged, setEnlarged] = useState(false);
  const { pull, handlers } = usePullDown(onClose, isEnlarged);
  return (
    <View style={styles.window} {...handlers}>
      <Animated.View style={{ flex: 1, transform: [{ translateY: pull }] }}>
        <Pager
          items={items}
          start={start}
          isHeld={isEnlarged}
          onPage={(page) => {
            setActive(page);
            // The new page has not been enlarged. Left at true, this would keep the pager held and
            // the pull switched off.
            setEnlarged(false);
          }}
        >
          {({ kind, assetId }, at, size) =>
            kind === 'video' ? (
              <ViewerVideo assetId={assetId} active={at === active} {...size} />
            ) : (
              <ViewerPhoto assetId={assetId} onZoom={setEnlarged} {...size} />
            )
          }
        </Pager>
      </Animated.View>
      <Press
        role="button"
        aria-label={close}
        hitSlop={10}
        onPress={onClose}
        style={[styles.close, { top: top + 12 }]}
      >
        <KitIcon name="x" size="s" color="#FFFFFF" />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: '#000000' },
  close: {
    position: 'absolute',
    right: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(13,17,28,0.5)',
  },
});
