/*
 * Draws a sheet on a wide window as its spec says: a centred card, a drawer or panel at the right
 * edge, or a menu near the last press. All kinds share one content block and one full-window layer
 * behind it that closes on a press. The contexts around the content tell its parts what kind of
 * popup they are in and reset what the page around had set. A menu goes through Popover, which
 * measures itself before it can be placed.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { KeyboardAvoiding } from '@/device/window/KeyboardAvoiding';

import { InCardContext, PopupContext, SheetCanvasContext } from '../contexts';
import { FadeInScrim } from '../dialogs/FadeInScrim';
import { PopIn } from '../motion/PopIn';
import { lastPress } from '../press/lastPress';
import { useTheme } from '../theme/useTheme';
import { darkEdge } from './darkEdge';
import { MENU_EDGE, menuPlace } from './menuPlace';
import { SheetHead } from './SheetHead';
import type { SheetContent } from './sheetProps';
import { SheetScroll } from './SheetScroll';
import type { WideSheetKind, WideSpec } from './wideSpec';

interface WideSheetPanelProps extends SheetContent {
  spec: WideSpec;
  /** The content is a list of actions that needs no room around it. */
  bareMenu?: boolean;
}

/**
 * The drawer and the panel stand at the right edge, so their shadows have a negative x offset and
 * fall to the left, over the page.
 */
const shadows: Record<'card' | 'drawer' | 'panel', string> = {
  card: '0 30px 80px -30px rgba(0,0,0,0.55)',
  drawer: '-20px 0 60px -20px rgba(0,0,0,0.45)',
  panel: '-24px 0 60px -30px rgba(0,0,0,0.5)',
};

/**
 * A menu has no entry, because Popover works out its place from the press.
 */
const looks: Record<Exclude<WideSheetKind, 'menu'>, ViewStyle> = (() => {
  // One object for the three centred kinds. The automatic margins centre it, and 86% is taken of
  // the room left inside the safe area.
  const card: ViewStyle = {
    borderRadius: 24,
    boxShadow: shadows.card,
    maxHeight: '86%',
    alignSelf: 'center',
    margin: 'auto',
  };
  return {
    form: card,
    short: card,
    large: card,
    drawer: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      borderTopLeftRadius: 24,
      borderBottomLeftRadius: 24,
      boxShadow: shadows.drawer,
    },
    panel: {
      position: 'absolute',
      top: 8,
      right: 14,
      bottom: 14,
      borderRadius: 22,
      boxShadow: shadows.panel,
    },
  };
})();

/** The wide form of a sheet: a centred form, a side panel, or a menu beside what was pressed. */
export function WideSheetPanel({
  spec,
  bareMenu = false,
  header,
  footer,
  fill = false,
  children,
  ...head
}: WideSheetPanelProps) {
  const { c } = useTheme();
  const { close } = useStrings().uiKit;
  const edges = useSafeAreaInsets();
  const menu = spec.kind === 'menu';
  // A menu's rows bring their own room, so it gets the least padding.
  const top = menu ? 6 : spec.web ? 22 : 18;
  // With `fill` the children get a plain flexible box and must scroll by themselves; else
  // SheetScroll does it. Room at the foot belongs to whichever part comes last: the scroll pads 22
  // (6 in a menu) without a footer and 0 with one, as the footer then brings its own.
  const content = (
    <>
      <View style={menu && styles.menuHead}>
        <SheetHead {...head} />
      </View>
      {header}
      {fill ? (
        <View style={styles.content}>{children}</View>
      ) : (
        <SheetScroll ground={c.popup} style={{ paddingBottom: footer ? 0 : menu ? 6 : 22 }}>
          {children}
        </SheetScroll>
      )}
      {footer ? (
        <View style={{ paddingTop: fill ? 0 : 20, paddingBottom: fill ? 16 : 22 }}>{footer}</View>
      ) : null}
    </>
  );
  // Stands last in the style lists of both forms, so its width and ground win over what comes
  // before.
  const inside: ViewStyle = {
    width: spec.width,
    paddingTop: top,
    paddingHorizontal: menu ? 0 : bareMenu ? 6 : 22,
    backgroundColor: c.popup,
  };
  // Clear of the clock, the camera and the phone's buttons.
  const clear: ViewStyle = {
    marginTop: edges.top,
    marginRight: edges.right,
    marginBottom: edges.bottom,
    marginLeft: edges.left,
  };
  // The order matters: the closing layer lies before the panel in the tree, so the panel is above
  // it and takes its own touches. The room around a card is `box-none`, which lets a press beside
  // the card through to that layer. A menu gets no scrim, yet a press outside still closes it.
  return (
    <KeyboardAvoiding style={styles.window}>
      {menu ? null : <FadeInScrim style={[StyleSheet.absoluteFill, { backgroundColor: c.scrim }]} />}
      <Pressable
        aria-label={close}
        role="button"
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={head.onClose}
      />
      <PopupContext.Provider value={menu ? 'menu' : 'sheet'}>
        <SheetCanvasContext.Provider value={false}>
          <InCardContext.Provider value={false}>
            {menu ? (
              <Popover width={spec.width} web={spec.web} style={inside}>
                {content}
              </Popover>
            ) : (
              <View style={[styles.room, clear]}>
                <PopIn style={[styles.clip, looks[spec.kind as 'form'], inside]}>{content}</PopIn>
              </View>
            )}
          </InCardContext.Provider>
        </SheetCanvasContext.Provider>
      </PopupContext.Provider>
    </KeyboardAvoiding>
  );
}

interface PopoverProps {
  width: number;
  web: boolean;
  style: ViewStyle;
  children: ReactNode;
}

/** Stands near the last press. */
function Popover({ width, web, style, children }: PopoverProps) {
  const { c, isDark } = useTheme();
  const window = useWindowDimensions();
  // Taken once, on the first render, so that the menu keeps its anchor while it is open.
  const [at] = useState(lastPress);
  // 0 means not measured yet; the place worked out with it is not shown.
  const [height, setHeight] = useState(0);
  const { left, top, arrow } = menuPlace(at, { width, height }, window);
  // Centres the arrow, 16 wide, on the press, but keeps it 14 from either side, clear of the round
  // corners. In a window 1280 wide with a menu of 320, a press at 1270 puts the menu at 944; the
  // arrow would be at 318 and is held at 290.
  const arrowLeft = Math.max(14, Math.min(at.x - left - 8, width - 30));
  // The height limit keeps the menu lower than the window, so a top of minus the window's height
  // hides it whole. The arrow is a sibling of the clipped box, which would cut it off, and comes
  // first, so the box covers its inner half.
  return (
    <PopIn
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      // Out of sight until it is known where it fits.
      style={{
        position: 'absolute',
        left,
        top: height ? top : -window.height,
        maxHeight: window.height - 2 * MENU_EDGE,
      }}
    >
      {arrow ? (
        <View style={[styles.arrow, { left: arrowLeft, [arrow]: -7, backgroundColor: c.popup }]} />
      ) : null}
      <View
        role="menu"
        style={[
          styles.clip,
          {
            borderRadius: web ? 16 : 18,
            boxShadow: isDark ? `${darkEdge}, ${shadows.card}` : shadows.card,
            flexShrink: 1,
          },
          style,
        ]}
      >
        {children}
      </View>
    </PopIn>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  room: { flex: 1, pointerEvents: 'box-none' },
  content: { flex: 1, minHeight: 0 },
  /** As far in as the actions under it. */
  menuHead: { paddingHorizontal: 16 },
  clip: { overflow: 'hidden', borderCurve: 'continuous' },
  arrow: { position: 'absolute', width: 16, height: 16, borderRadius: 3, transform: [{ rotate: '45deg' }] },
});
