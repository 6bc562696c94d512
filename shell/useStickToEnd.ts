import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** A list this close to its end counts as being there. */
const STICK_END_SLACK = 48;

interface Place {
  y: number;
  height: number;
  content: number;
}

/** Whether a list that stood at its end loses it from sight at its new height. */
export const losesEnd = ({ y, height, content }: Place, next: number) =>
  height !== 0 && next !== height && y + height >= content - STICK_END_SLACK && content > next;

/** Keeps a chat at its newest message when the keyboard takes room. `onStick` scrolls to the end. */
export function useStickToEnd(onStick: () => void) {
  const place = useRef<Place>({ y: 0, height: 0, content: 0 });
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      place.current = {
        y: nativeEvent.contentOffset.y,
        height: nativeEvent.layoutMeasurement.height,
        content: nativeEvent.contentSize.height,
      };
    },
    onContentSizeChange: (_width: number, height: number) => {
      place.current.content = height;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      const { height } = nativeEvent.layout;
      const sticks = losesEnd(place.current, height);
      place.current.height = height;
      if (!sticks) return;
      place.current.y = place.current.content - height;
      onStick();
    },
  };
}
