import { useIsFocused } from 'expo-router';
import { type ComponentRef, type ReactElement, use, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useReducedMotion } from '@/kit/motion/reducedMotion';

import { CoveredFreeze } from '../push/CoveredFreeze';
import { stayLaidOut } from './stayLaidOut.web';
import { TabsCovered } from './TabsCovered';

/** The next tab fades in over this one. On a slow phone it begins late. */
const LATE_MS = 500;

/** Hidden tabs keep their layout and where they are scrolled to, and cost no painting. */
export function ShownScene({ children }: { children: ReactElement }) {
  const isShown = useIsFocused();
  const hidden = [styles.hidden, useReducedMotion() ? null : styles.late];
  const scene = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => (isShown ? undefined : stayLaidOut(scene.current as unknown as Element)), [isShown]);
  return (
    <View ref={scene} style={[StyleSheet.absoluteFill, isShown ? null : hidden]}>
      <CoveredFreeze covered={use(TabsCovered)}>{children}</CoveredFreeze>
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { visibility: 'hidden' } as ViewStyle,
  /** Only going takes its time: a tab that came back late would begin with an empty page. */
  late: { transitionProperty: 'visibility', transitionDuration: `${LATE_MS}ms` } as ViewStyle,
});
