/*
 * Frames the app in one of two ways by size class. Every class but 'expanded' goes to WideFrame;
 * an expanded window gets a centred column with hairline side borders, and InShellContext is set
 * to true for its content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';

import { InShellContext, useLayout } from '../../../frame/useLayout';
import { WideFrame } from '../../../frame/WideFrame';

/**
 * A cap beside a width of 100%: a 1100 wide parent is filled, a 1600 wide one leaves 160 on each
 * side.
 */
const SHELL_WIDTH = 1280;

/** Holds the whole app to a readable width on very wide windows. */
export function ShellFrame({ children }: { children: ReactNode }) {
  const { c } = useTheme();
  if (useLayout().sizeClass !== 'expanded') return <WideFrame>{children}</WideFrame>;
  return (
    <View style={[styles.fill, styles.ground]}>
      <View style={[styles.fill, styles.held, { borderColor: c.rule }]}>
        <InShellContext.Provider value>{children}</InShellContext.Provider>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ground: { alignItems: 'center' },
  held: {
    width: '100%',
    maxWidth: SHELL_WIDTH,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderRightWidth: StyleSheet.hairlineWidth,
  },
});
