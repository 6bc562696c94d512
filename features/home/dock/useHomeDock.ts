import { createRef, type ReactNode, type RefObject, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ViewInstance } from 'react-native';

import { nativeDriver } from '@/kit/motion/nativeDriver';

import type { CommunitiesWithGroups } from '../rows/CommunitiesWithGroups';
import { dockAfterScroll, type DockState, NOT_MEASURED } from './dockAfterScroll';

export interface DockConfig extends CommunitiesWithGroups {
  /** Drawn in the bar, behind its title. */
  top: ReactNode;
}

export interface DockApi {
  register: (config: DockConfig | null) => void;
  rowRef: RefObject<ViewInstance | null>;
  measureRow: () => void;
}

function newDock(register: DockApi['register']) {
  const [y, rowY, reveal] = [new Animated.Value(0), new Animated.Value(NOT_MEASURED), new Animated.Value(0)];
  const [contentRef, rowRef] = [createRef<ViewInstance>(), createRef<ViewInstance>()];
  const state: DockState = { lastY: 0, rowY: NOT_MEASURED, shown: false };

  const placeRow = (top: number) => {
    state.rowY = top;
    rowY.setValue(top);
  };
  const dockApi: DockApi = {
    rowRef,
    register: (config) => register(config),
    measureRow: () => {
      if (contentRef.current) rowRef.current?.measureLayout(contentRef.current, (_, top) => placeRow(top));
    },
  };
  const listener = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { shown, duration } = dockAfterScroll(state, contentOffset.y);
    state.lastY = contentOffset.y;
    if (shown === state.shown) return;
    state.shown = shown;
    Animated.timing(reveal, { toValue: Number(shown), duration, useNativeDriver: nativeDriver }).start();
  };
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
    useNativeDriver: nativeDriver,
    listener,
  });
  return { api: dockApi, contentRef, scrollProps: { onScroll, scrollEventThrottle: 16 }, y, rowY, reveal };
}

/** For the page that scrolls: `scrollProps` go on an `Animated.ScrollView`. Scrolling draws nothing anew. */
export function useHomeDock() {
  const [cfg, setCfg] = useState<DockConfig | null>(null);
  const [dock] = useState(() => newDock(setCfg));
  return { ...dock, cfg };
}
