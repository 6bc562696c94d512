import { type ReactNode, useEffect, useState } from 'react';
import { Animated, BackHandler, Pressable, StyleSheet } from 'react-native';

import { beginInteraction } from '@/core/launch/interactions';
import { KeyboardAvoiding } from '@/device/window/KeyboardAvoiding';

import { InCardContext, PopupContext, SheetCanvasContext, useSheetCanvas } from '../contexts';
import { sheetSpring } from '../motion/motion';
import { nativeDriver } from '../motion/nativeDriver';
import { prefersReducedMotion } from '../motion/reducedMotion';
import { Grab } from './Grab';
import { SheetBody } from './SheetBody';
import { PANEL_BOTTOM, sheetBack } from './sheetRoom';
import { useDragToClose } from './useDragToClose';
import { useEscape } from './useEscape';
import { useSheetFocusCalmMounted } from './useSheetFocusCalm';
import { useTheme } from '../theme/useTheme';
import { useToastsAboveSheet } from './useToastsAboveSheet';

/** A function is given the way to close the sheet. */
type Content = ReactNode | ((close: () => void) => ReactNode);

interface BottomSheetProps {
  /** Called once the sheet has closed: its owner takes it away then. */
  onClose: () => void;
  /** What a screen reader says of the way out. */
  closeLabel: string;
  padded?: boolean;
  scroll?: boolean;
  /** Stays in sight under what scrolls. */
  footer?: Content;
  children?: Content;
}

/** Rises when it is mounted; `close` lets it sink and then tells its owner. */
function useRise(onClose: () => void) {
  const [slide] = useState(() => new Animated.Value(prefersReducedMotion() ? 1 : 0));
  const [closing, setClosing] = useState(false);
  useEffect(() => {
    if (!prefersReducedMotion())
      Animated.spring(slide, { ...sheetSpring, toValue: 1 }).start(beginInteraction());
  }, [slide]);
  const close = () => {
    if (closing) return;
    setClosing(true);
    if (prefersReducedMotion()) onClose();
    else Animated.timing(slide, { toValue: 0, duration: 150, useNativeDriver: nativeDriver }).start(onClose);
  };
  return { slide, closing, close };
}

/** A panel at the bottom of a screen, for a list of actions or a short choice. */
export function BottomSheet({
  onClose,
  closeLabel,
  padded = false,
  scroll = true,
  footer,
  children,
}: BottomSheetProps) {
  const { c } = useTheme();
  const canvas = useSheetCanvas();
  const { slide, closing, close } = useRise(onClose);
  const { drag, handlers } = useDragToClose(close);
  useSheetFocusCalmMounted();
  useToastsAboveSheet();
  const ref = useEscape(close);
  useEffect(() => {
    const back = BackHandler.addEventListener('hardwareBackPress', () => sheetBack(closing, close));
    return () => back.remove();
  });
  const rise = slide.interpolate({ inputRange: [0, 1], outputRange: [56, 0] });
  const opacity = slide.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 1] });
  const corner = canvas ? 30 : 24;
  const filled = (content: Content) => (typeof content === 'function' ? content(close) : content);
  return (
    <KeyboardAvoiding style={styles.over}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: c.scrim, opacity: slide }]}>
        <Pressable role="button" aria-label={closeLabel} style={{ flex: 1 }} onPress={close} />
      </Animated.View>
      <Animated.View
        ref={ref}
        role="dialog"
        aria-modal
        tabIndex={-1}
        style={[
          styles.panel,
          padded && { paddingBottom: PANEL_BOTTOM },
          { borderTopLeftRadius: corner, borderTopRightRadius: corner, backgroundColor: c.popup, opacity },
          { transform: [{ translateY: Animated.add(rise, drag) }] },
        ]}
      >
        <Grab handlers={handlers} />
        <PopupContext.Provider value="sheet">
          <SheetCanvasContext.Provider value={false}>
            <InCardContext.Provider value={false}>
              <SheetBody scroll={scroll} padded={padded} footer={filled(footer)}>
                {filled(children)}
              </SheetBody>
            </InCardContext.Provider>
          </SheetCanvasContext.Provider>
        </PopupContext.Provider>
      </Animated.View>
    </KeyboardAvoiding>
  );
}

const styles = StyleSheet.create({
  over: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    elevation: 1000,
    justifyContent: 'flex-end',
    alignItems: 'center',
  },
  panel: {
    width: '100%',
    maxWidth: 560,
    maxHeight: '82%',
    paddingHorizontal: 20,
    overflow: 'hidden',
    outlineWidth: 0,
  },
});
