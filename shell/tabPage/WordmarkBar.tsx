import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStatusInset } from '@/kit/layout/statusInset';
import { useWideShell } from '@/kit/layout/windowKind';
import { barTop } from '@/kit/top/TabTop';

import { useLayout } from '../frame/useLayout';
import { Wordmark } from '../Wordmark';

/** The top bar of a tab that shows the product's name. Wide windows have it in their rail. */
export function WordmarkBar({ right }: { right?: ReactNode }) {
  const inset = useStatusInset();
  const { isCompact } = useLayout();
  const inRail = useWideShell();
  return (
    <View style={[styles.bar, { paddingTop: isCompact ? barTop(inset, 6) - inset : inset + 2 }]}>
      {inRail ? null : <Wordmark height={26} />}
      <View style={styles.fill} />
      {right ? <View style={styles.right}>{right}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 20, paddingRight: 8 },
  fill: { flex: 1 },
  right: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
