import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FormScrollView } from '@/device/window/FormScrollView';

import { Button } from '../buttons/Button';
import { ActionBarHeightContext } from '../buttons/actionBarHeight';
import { BarWidthContext } from '../contexts';
import { ONE_COLUMN_MAX, useOneColumn } from '../layout/windowKind';
import { PageGlow } from './PageGlow';
import { pageX } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

export interface ScreenProps {
  children?: ReactNode;
  /** The top bar. */
  bar?: ReactNode;
  /** The bottom bar; the body ends above it. */
  footer?: ReactNode;
  scroll?: boolean;
  padded?: boolean;
  /** Takes the whole width of a wide window instead of one column. */
  wide?: boolean;
  /** The glow behind the page. */
  blooms?: boolean;
  /** Its lower part, beside which the ground of a floating bar would stand out. */
  lowBloom?: boolean;
  /** What people make on this page, as a button over it. */
  create?: { title: string; onPress: () => void } | null;
  style?: StyleProp<ViewStyle>;
}

/** The frame of a page: its ground, its bars, and the body between them. */
export function Screen({
  children,
  bar,
  footer,
  scroll = true,
  padded = true,
  wide = false,
  blooms = true,
  lowBloom = true,
  create,
  style,
}: ScreenProps) {
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const column = useOneColumn();
  const [footerHeight, setFooterHeight] = useState(0);
  const clear = footer ? 16 + Math.round(footerHeight) : bottom + (create ? 96 : 28);
  const body = [padded && { paddingHorizontal: pageX }, { paddingBottom: clear }, !wide && column, style];
  return (
    <View style={[styles.fill, { backgroundColor: c.canvas }]}>
      {blooms ? <PageGlow bottom={lowBloom} /> : null}
      <BarWidthContext value={wide ? undefined : ONE_COLUMN_MAX}>{bar}</BarWidthContext>
      {scroll ? (
        <FormScrollView
          style={styles.fill}
          contentContainerStyle={[styles.grow, body]}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </FormScrollView>
      ) : (
        <View style={[styles.fill, body]}>{children}</View>
      )}
      {create ? (
        <View style={[styles.over, { bottom: bottom + 20 }]}>
          <View style={[styles.create, !wide && column]}>
            <View>
              <Button title={create.title} kitIcon="plus" onPress={create.onPress} />
            </View>
          </View>
        </View>
      ) : null}
      <ActionBarHeightContext value={setFooterHeight}>{footer}</ActionBarHeightContext>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  grow: { flexGrow: 1 },
  over: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  create: { alignItems: 'flex-end', paddingHorizontal: pageX, pointerEvents: 'box-none' },
});
