import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { KeyboardAvoiding } from '@/device/window/KeyboardAvoiding';

import { InCardContext, PopupContext, SheetCanvasContext } from '../contexts';
import { useKeyboardOpen } from '../layout/useKeyboardOpen';
import { useTheme } from '../theme/useTheme';
import { darkEdge } from './darkEdge';
import { Grab } from './Grab';
import { SheetHead } from './SheetHead';
import { SheetHoldContext } from './sheetHold';
import type { SheetContent } from './sheetProps';
import { SheetScroll } from './SheetScroll';
import { SheetSub } from './SheetSub';
import { useDragToClose } from './useDragToClose';
import { useToastsAboveSheet } from './useToastsAboveSheet';

interface SheetPanelProps extends SheetContent {
  /** From closed (0) to open (1). */
  slide: Animated.Value;
  tall?: boolean;
  canvas: boolean;
}

/**
 * The phone's form of a sheet: it rises from the bottom edge over the dimmed screen. On a small phone the keyboard leaves
 * little of it: the field one writes in gets that, so the line under the title scrolls, and the sheet takes all there is.
 */
export function SheetPanel({
  slide,
  tall = false,
  canvas,
  header,
  footer,
  fill = false,
  subtitle,
  children,
  ...head
}: SheetPanelProps) {
  const { c, isDark } = useTheme();
  const { close } = useStrings().uiKit;
  const { top, bottom } = useSafeAreaInsets();
  const typing = useKeyboardOpen();
  const { drag, handlers } = useDragToClose(head.onClose);
  useToastsAboveSheet();
  const lineScrolls = !fill && !header;
  const ground = canvas ? c.canvas : c.popup;
  const rise = slide.interpolate({ inputRange: [0, 1], outputRange: [56, 0] });
  const shown = slide.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 1] });
  const motion = { opacity: shown, transform: [{ translateY: Animated.add(rise, drag) }] };
  return (
    <KeyboardAvoiding spare={footer ? bottom : 0} style={styles.window}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: c.scrim, opacity: slide }]}>
        <Pressable
          aria-label={close}
          role="button"
          tabIndex={-1}
          style={styles.fill}
          onPress={head.onClose}
        />
      </Animated.View>
      <Animated.View
        style={[
          styles.panel,
          canvas && styles.canvas,
          isDark && { boxShadow: darkEdge },
          { backgroundColor: ground, maxHeight: typing ? '100%' : tall ? '90%' : '82%' },
          { marginTop: top },
          fill && styles.full,
          motion,
        ]}
      >
        <Grab handlers={handlers} below={canvas ? 14 : 12} />
        <SheetHoldContext.Provider value={drag}>
          <PopupContext.Provider value="sheet">
            <SheetCanvasContext.Provider value={canvas}>
              <InCardContext.Provider value={false}>
                <SheetHead {...head} subtitle={subtitle && lineScrolls ? null : subtitle} canvas={canvas} />
                {header}
                {fill ? (
                  <View style={styles.content}>{children}</View>
                ) : (
                  <SheetScroll
                    ground={ground}
                    style={[
                      canvas && styles.inner,
                      { paddingBottom: footer ? 0 : Math.max(bottom + 16, 28) },
                    ]}
                  >
                    {subtitle && lineScrolls ? <SheetSub text={subtitle} /> : null}
                    {children}
                  </SheetScroll>
                )}
                {footer ? (
                  <View
                    style={[
                      canvas && styles.inner,
                      fill
                        ? { paddingBottom: Math.max(bottom + 8, 14) }
                        : { paddingTop: 24, paddingBottom: Math.max(bottom + 12, 24) },
                    ]}
                  >
                    {footer}
                  </View>
                ) : null}
              </InCardContext.Provider>
            </SheetCanvasContext.Provider>
          </PopupContext.Provider>
        </SheetHoldContext.Provider>
      </Animated.View>
    </KeyboardAvoiding>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  fill: { flex: 1 },
  panel: {
    width: '100%',
    maxWidth: 560,
    flexShrink: 1,
    paddingHorizontal: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  full: { height: '90%' },
  content: { flex: 1, minHeight: 0 },
  canvas: { paddingHorizontal: 8, borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  // Lists reach out to the panel's narrow sides; everything else keeps the page's distance.
  inner: { paddingHorizontal: 8 },
});
