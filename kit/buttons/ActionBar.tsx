/*
 * Docks a page's main buttons at the bottom edge, over the body, with an optional line for a sum
 * or a price beside them. On a phone the bar itself is docked; in wider windows a docked strip
 * fills the width and holds the bar as a centred column. Whenever the bar is laid out, its
 * measured height goes to the window, the surrounding context, the toasts and the caller, since
 * the bar covers what lies beneath it.
 */
import { type ReactNode, useContext, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { noteBar } from '@/device/window/barOver';

import { ActionBarHeightContext } from './actionBarHeight';
import { BarButtonContext } from '../contexts';
import { useToastsAbove } from '../dialogs/useToastsAt';
import { Grad } from '../pictures/Grad';
import { usePane } from '../layout/panes';
import { OverPlacesContext } from '../layout/safeBottom';
import { ONE_COLUMN_MAX, useLowWindow, useWideKind } from '../layout/windowKind';
import { PreviewSendNote } from '../page/PreviewSendNote';
import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { pageX } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface ActionBarProps {
  /** One `Button`, or a `ButtonRow`. */
  children?: ReactNode;
  sum?: string;
  amount?: string;
  /** A price beside the buttons. */
  price?: { amount: string; line?: string | null };
  buttonHeight?: number;
  /** The bottom inset that the page has to clear itself. */
  bottomInset?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  pad?: { top?: number; x?: number };
}

/** In a pane the bar stands closer to the bottom edge; in a low window, too, or it would hide a third of the page. */
export function barBottom(pane: string | null, inset: number, safeBottom: number, low = false) {
  // The base is 12 in a low window, 26 in the main or list pane, 34 elsewhere. The largest of
  // three wins: in the main pane with no inset and a safe area of 34, that is max(26, 26, 34 + 12)
  // = 46. A negative inset can't bring the bar below its base.
  const base = low ? 12 : pane === 'main' || pane === 'list' ? 26 : 34;
  return Math.max(base + inset, base, safeBottom + 12);
}

/** The main buttons of a page, over its body at the bottom edge. */
export function ActionBar({
  children,
  sum,
  amount,
  price,
  buttonHeight = 50,
  bottomInset = 0,
  onLayout,
  pad,
}: ActionBarProps) {
  const { c } = useTheme();
  const pane = usePane();
  const { bottom } = useSafeAreaInsets();
  // Where `OverPlacesContext` is set, the page's own inset is dropped, and only the base and the
  // safe area count.
  const inset = useContext(OverPlacesContext) ? 0 : bottomInset;
  const wide = useWideKind() !== 'phone';
  const low = useLowWindow();
  const reportHeight = useContext(ActionBarHeightContext);
  const clearToasts = useToastsAbove();
  // Points to the outermost view: the bar itself on a phone, the full-width strip when wide. Hence
  // the inner view gets no `ref` when wide, or two views would compete for this one.
  const over = useRef<ViewInstance>(null);
  const buttons = <BarButtonContext.Provider value={buttonHeight}>{children}</BarButtonContext.Provider>;
  // Over the whole width: a column of it alone would stand out as a box on the page's glow.
  const ground = { backgroundColor: c.canvas };
  // The clear end of the fade is made by appending 00 as alpha, as in #ffffff00 from #ffffff. That
  // works with six-digit hex colours alone, so with another notation there is no fade.
  const fade = /^#[0-9a-f]{6}$/i.test(c.canvas) ? (
    <View style={styles.fade}>
      <Grad colors={[`${c.canvas}00`, c.canvas]} angle={180} />
    </View>
  ) : null;
  const bar = (
    <View
      ref={wide ? undefined : over}
      onLayout={(event) => {
        // The height is that of the bar without the fade, which is positioned outside it and adds
        // nothing to the layout.
        noteBar(over.current, event.nativeEvent.layout.height);
        reportHeight?.(event.nativeEvent.layout.height);
        clearToasts(event.nativeEvent.layout.height);
        onLayout?.(event);
      }}
      style={[
        styles.bar,
        wide ? styles.column : styles.docked,
        ground,
        { paddingBottom: barBottom(pane, inset, bottom, low) },
        pad?.top !== undefined && { paddingTop: pad.top },
        pad?.x !== undefined && { paddingHorizontal: pad.x },
      ]}
    >
      {wide ? null : fade}
      <View style={styles.full}>
        {sum || amount ? (
          <View style={styles.line}>
            <Text style={[typeStyle('meta'), styles.grow, { color: c.meta }]}>{sum}</Text>
            {amount ? <Text style={[typeStyle('total'), { color: c.ink }]}>{amount}</Text> : null}
          </View>
        ) : null}
        {price ? (
          <View style={styles.price}>
            <View style={styles.side}>
              <FitText style={[typeStyle('total'), { color: c.ink }]}>{price.amount}</FitText>
              {/* Cut off, it would lack "India time": the hour would be wrong for people abroad. */}
              {price.line ? (
                <Text numberOfLines={2} style={[typeStyle('metaSm'), { color: c.meta }]}>
                  {price.line}
                </Text>
              ) : null}
            </View>
            <View style={styles.grow}>{buttons}</View>
          </View>
        ) : (
          buttons
        )}
        <PreviewSendNote />
      </View>
    </View>
  );
  if (!wide) return bar;
  return (
    <View ref={over} style={[styles.docked, styles.outer, ground]}>
      {fade}
      {bar}
    </View>
  );
}

/**
 * With `box-none`, touches on the bar's own ground pass to the page beneath, while the buttons
 * still get theirs. The fade starts 24 above the top edge and is 24 high, so it ends where the bar
 * begins.
 */
const styles = StyleSheet.create({
  docked: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  outer: { alignItems: 'center', pointerEvents: 'box-none' },
  bar: { paddingTop: 10, paddingHorizontal: pageX, pointerEvents: 'box-none' },
  column: { width: '100%', maxWidth: ONE_COLUMN_MAX },
  fade: { position: 'absolute', left: 0, right: 0, top: -24, height: 24, pointerEvents: 'none' },
  full: { gap: 10, pointerEvents: 'box-none' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 2 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  side: { flexShrink: 0, maxWidth: '45%' },
  grow: { flex: 1, minWidth: 0 },
});
