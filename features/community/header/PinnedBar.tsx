import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { PageGlow } from '@/kit/page/PageGlow';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface PinnedBarProps {
  /** The room for the status bar. */
  top: number;
  id?: string;
  onHeight?: (height: number) => void;
  children: ReactNode;
}

/** Stands over the top of a page that has moved. */
export function PinnedBar({ top, id, onHeight, children }: PinnedBarProps) {
  const { c } = useTheme();
  return (
    <View
      id={id}
      onLayout={onHeight && (({ nativeEvent }) => onHeight(nativeEvent.layout.height))}
      style={[styles.bar, { paddingTop: top + 6, backgroundColor: c.canvas, boxShadow: c.shadow.bar }]}
    >
      <PageGlow bottom={false} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    width: '100%',
    maxWidth: ONE_COLUMN_MAX,
    alignSelf: 'center',
    paddingHorizontal: pageX,
    paddingBottom: 8,
  },
});
