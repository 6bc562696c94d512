import { useLayoutEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { create } from 'zustand';

import { DOUBLE_MS, REACH } from './secondTap';

interface Touch {
  x: number;
  y: number;
  heardAt: number;
}

interface Cover {
  place: ViewStyle;
  /** Windows that came up after the touch did not lie beneath it. */
  heardAt: number;
}

const useCover = create<{ cover: Cover | null }>(() => ({ cover: null }));
let uncover: ReturnType<typeof setTimeout> | undefined;

/**
 * One press does one thing: where a question has closed under a thumb, nothing beneath takes its second tap. All else
 * can be pressed at once. Of the system's own alerts nobody knows where they were pressed: they cover the window.
 */
export function coverSecondTap(touch?: Touch) {
  const heardAt = touch?.heardAt ?? Date.now();
  // A sheet often closes with the question that was asked over it: the thumb is where it answered that.
  const newest = useCover.getState().cover;
  if (newest && newest.heardAt > heardAt) return;
  const place: ViewStyle = touch
    ? { left: touch.x - REACH, top: touch.y - REACH, width: 2 * REACH, height: 2 * REACH }
    : { left: 0, top: 0, right: 0, bottom: 0 };
  clearTimeout(uncover);
  useCover.setState({ cover: { place, heardAt } });
  uncover = setTimeout(() => useCover.setState({ cover: null }), DOUBLE_MS);
}

/** For what asks or offers something over a page: given to the view around it, it covers the last touch as that closes. */
export function useCoverOnClose(open: boolean) {
  const last = useRef<Touch>(null);
  useLayoutEffect(() => {
    if (!open) return undefined;
    last.current = null;
    return () => {
      if (last.current) coverSecondTap(last.current);
    };
  }, [open]);
  return ({ nativeEvent }: GestureResponderEvent) => {
    last.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, heardAt: Date.now() };
    return false;
  };
}

/** Stands last in each window. */
export function SecondTapCover() {
  const cover = useCover((state) => state.cover);
  const [since] = useState(Date.now);
  return cover && cover.heardAt >= since ? (
    <View testID="second-tap" aria-hidden style={[styles.cover, cover.place]} />
  ) : null;
}

const styles = StyleSheet.create({ cover: { position: 'absolute', zIndex: 2000, elevation: 2000 } });
