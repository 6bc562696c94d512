import { type RefObject, useEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions } from 'react-native';

import { onKeyboard } from '@/device/window/keyboardEvents';
import { focusedField } from '@/kit/text/focusedField';

/** Between a field and the keyboard. */
export const KEYBOARD_GAP = 24;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** How far to scroll so that the field ends above the keyboard, its top still in sight; 0 or less: stay. */
export function revealStep(field: Box, scroller: Box, keyboardTop: number, extra = 0) {
  const beside = field.x < scroller.x || field.x > scroller.x + scroller.width;
  if (scroller.width === 0 || beside || field.y < scroller.y) return 0;
  const end = Math.min(keyboardTop, scroller.y + scroller.height);
  return Math.min(field.y + field.height + KEYBOARD_GAP + extra - end, field.y - scroller.y - KEYBOARD_GAP);
}

type Measurable = {
  measureInWindow: (done: (x: number, y: number, width: number, height: number) => void) => void;
};
type Scroller = Measurable & {
  scrollTo: (place: { y: number; animated: boolean }) => void;
  getNativeScrollRef?: () => Measurable | null;
};

const measure = (view: Measurable) =>
  new Promise<Box>((done) => view.measureInWindow((x, y, width, height) => done({ x, y, width, height })));

/** Scrolls the field in focus above the keyboard when that comes up. Give the handler to the scroller. */
export function useRevealFocusedInput(scroller: RefObject<unknown>, extra = 0) {
  const offset = useRef(0);
  const { height } = useWindowDimensions();
  useEffect(
    () =>
      onKeyboard('keyboardDidShow', (keyboard) => {
        const view = scroller.current as Scroller | null;
        const field = focusedField() as Measurable | null;
        if (!view || !field) return;
        void Promise.all([measure(field), measure(view.getNativeScrollRef?.() ?? view)]).then(
          ([fieldBox, scrollerBox]) => {
            const step = revealStep(fieldBox, scrollerBox, height - keyboard, extra);
            if (step > 0) view.scrollTo({ y: offset.current + step, animated: true });
          },
        );
      }),
    [scroller, height, extra],
  );
  return (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = event.nativeEvent.contentOffset.y;
  };
}
