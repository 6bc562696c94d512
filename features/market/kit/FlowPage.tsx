/*
 * Lays out a scrolling page with an action bar at its foot. The bar reports its height whenever it
 * is laid out, the page keeps that height in state and pads the end of its content by it, so the
 * last block can be scrolled clear of the bar.
 */
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { FormScrollView } from '@/device/window/FormScrollView';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { useOneColumn } from '@/kit/layout/windowKind';
import { gap, pageX } from '@/kit/theme/sizes';

interface ShopBarProps {
  sum?: string;
  amount?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/** Lies over the foot of a page: what is to pay, and the action. */
export const ShopBar = (props: ShopBarProps) => <ActionBar {...props} bottomInset={useSafeBottom()} />;

interface FlowPageProps extends Pick<ShopBarProps, 'sum' | 'amount' | 'children'> {
  /** The action; with null there is no bar. */
  bar?: ReactNode;
  refreshControl?: ScrollViewProps['refreshControl'];
  gutter?: number;
}

/** A page that scrolls under its bar. */
export function FlowPage({ bar, sum, amount, refreshControl, gutter = pageX, children }: FlowPageProps) {
  const column = useOneColumn();
  const [barHeight, setBarHeight] = useState(0);
  // Null is tested here as well as below, because the last measured height stays in state when the
  // bar goes. With a bar 80 high the padding is 96; with no bar, or before the first layout, it is
  // 16.
  const room = { paddingHorizontal: gutter, paddingBottom: (bar === null ? 0 : barHeight) + 16 };
  return (
    <View style={styles.page}>
      <FormScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={[styles.content, column, room]}
      >
        {children}
      </FormScrollView>
      {bar === null ? null : (
        <ShopBar
          sum={sum}
          amount={amount}
          onLayout={(event) => setBarHeight(event.nativeEvent.layout.height)}
        >
          {bar}
        </ShopBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { gap: gap.block } });
