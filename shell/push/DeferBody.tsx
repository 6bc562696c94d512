import { type ReactNode, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { beginInteraction } from '@/core/launch/interactions';
import { createPushPhase, PushPhaseContext, STILL } from '@/kit/motion/pushPhase';

import { WaitingShape } from './SuspenseFallback';

/** The longest that a page waits for the end of its slide. */
export const PUSH_SETTLE_CAP_MS = 500;

interface TransitionEnd {
  data?: { closing?: boolean };
}

/** The part of a stack's navigation that tells when a screen has come to rest. */
export interface PushNavigation {
  addListener: (event: 'transitionEnd', listener: (event: TransitionEnd) => void) => () => void;
}

interface DeferBodyProps {
  defer: boolean;
  navigation: PushNavigation;
  children: ReactNode;
}

/** Lets a pushed screen start its slide empty, and tells its content when the slide is over. */
export function DeferBody({ defer, navigation, children }: DeferBodyProps) {
  const [phase] = useState(() => (defer ? createPushPhase() : null));
  const [drawn, setDrawn] = useState(!defer);
  const shape = use(WaitingShape);

  useEffect(() => {
    if (drawn) return undefined;
    const frame = requestAnimationFrame(() => setDrawn(true));
    return () => cancelAnimationFrame(frame);
  }, [drawn]);

  useEffect(() => {
    if (!phase) return undefined;
    const arrived = beginInteraction();
    phase.whenSettled(arrived);
    const timer = setTimeout(phase.settle, PUSH_SETTLE_CAP_MS);
    const stop = navigation.addListener('transitionEnd', ({ data }) => {
      if (!data?.closing) phase.settle();
    });
    return () => {
      arrived();
      clearTimeout(timer);
      stop();
    };
  }, [phase, navigation]);

  if (!drawn) return <View style={StyleSheet.absoluteFill}>{shape}</View>;
  return <PushPhaseContext.Provider value={phase ?? STILL}>{children}</PushPhaseContext.Provider>;
}
