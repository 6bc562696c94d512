import { useEffect, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';

import { beginInteraction } from '@/core/launch/interactions';
import { useProbeOverlay } from '@/core/launch/launchProbe';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';

import { useSheetCanvas } from '../contexts';
import { ModalWindow } from '../dialogs/ModalWindow';
import { sheetSpring } from '../motion/motion';
import { nativeDriver } from '../motion/nativeDriver';
import { prefersReducedMotion } from '../motion/reducedMotion';
import { usePaneOverlay } from './paneOverlay';
import { SheetPanel } from './SheetPanel';
import type { SheetContent } from './sheetProps';
import { useSheetFocusCalm } from './useSheetFocusCalm';
import { WideSheetPanel } from './WideSheetPanel';
import { useWideSpec, type WideSheetChoice, type WideSheetWidth } from './wideSpec';
import { breakpoint } from '../theme/sizes';

export interface SheetProps extends SheetContent {
  open: boolean;
  /** What a screen reader calls a window without a title. */
  label?: string;
  /** Its form on wide windows. */
  wide?: WideSheetChoice;
  wideWidth?: WideSheetWidth;
  wideBare?: boolean;
  /** May take more of a phone's height. */
  tall?: boolean;
  /** Drawn in the page's colour, with cards on it. */
  canvas?: boolean;
}

function useSlide(open: boolean) {
  const [slide] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const toValue = open ? 1 : 0;
    if (prefersReducedMotion()) {
      slide.setValue(toValue);
    } else if (open) {
      Animated.spring(slide, { ...sheetSpring, toValue }).start(beginInteraction());
    } else {
      Animated.timing(slide, { toValue, duration: 150, useNativeDriver: nativeDriver }).start();
    }
  }, [open, slide]);
  return slide;
}

/** A window over its screen for a menu, a choice, a short form or an explanation. */
export function Sheet({
  open: isWanted,
  label,
  wide,
  wideWidth,
  wideBare,
  tall,
  canvas,
  closeButton = true,
  ...content
}: SheetProps) {
  // While another page lies over its own, such as the one that asks a buyer for their number, it would cover that.
  const open = useScreenFocused() && isWanted;
  const slide = useSlide(open);
  const spec = useWideSpec(open, wide, wideWidth);
  const onCanvas = useSheetCanvas();
  const narrow = useWindowDimensions().width < breakpoint.medium;
  useSheetFocusCalm(open);
  useProbeOverlay('sheet', open);
  const panel = spec ? null : (
    <SheetPanel
      {...content}
      closeButton={closeButton}
      slide={slide}
      tall={tall}
      canvas={canvas ?? (onCanvas || narrow)}
    />
  );
  const inPane = usePaneOverlay(open && panel !== null, panel);
  if (inPane && panel) return null;
  return (
    <ModalWindow open={open} label={label ?? content.title} onClose={content.onClose}>
      {spec ? (
        <WideSheetPanel {...content} closeButton={closeButton} spec={spec} bareMenu={wideBare} />
      ) : (
        panel
      )}
    </ModalWindow>
  );
}
