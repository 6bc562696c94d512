import { type ReactNode, useState } from 'react';
import {
  Directions,
  GestureDetector,
  GestureHandlerRootView,
  useFlingGesture,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { heldWay, heldZoom, isNearRest, mayFling, tappedZoom } from './zoomRules';

export interface ZoomViewProps {
  width: number;
  height: number;
  /** Thrown down while it is not enlarged. */
  onFlingDown?: () => void;
  /** Told whenever it is enlarged, or back at rest: until then a finger moves the picture, and nothing around it. */
  onZoom?: (isEnlarged: boolean) => void;
  children: ReactNode;
}

/** Two fingers or a double tap enlarge what it shows; then one finger moves it. */
export function ZoomView({ width, height, onFlingDown, onZoom, children }: ZoomViewProps) {
  const zoom = useSharedValue(1);
  const before = useSharedValue(1);
  const place = useSharedValue({ x: 0, y: 0 });
  const grabbed = useSharedValue({ x: 0, y: 0 });
  const [isEnlarged, setEnlarged] = useState(false);
  const tell = (next: boolean) => {
    setEnlarged(next);
    onZoom?.(next);
  };
  const moveTo = (x: number, y: number) => {
    'worklet';
    place.set({ x: heldWay(x, zoom.get(), width), y: heldWay(y, zoom.get(), height) });
  };
  const pinch = usePinchGesture({
    onBegin: () => {
      before.set(zoom.get());
      // From the second finger on: a scroller around it would take the touch before the pinch has begun to move.
      if (onZoom) scheduleOnRN(onZoom, true);
    },
    onUpdate: ({ scale }) => {
      zoom.set(heldZoom(before.get() * scale));
      moveTo(place.get().x, place.get().y);
    },
    onFinalize: () => {
      const rests = isNearRest(zoom.get());
      if (rests) {
        zoom.set(withTiming(1));
        place.set(withTiming({ x: 0, y: 0 }));
      }
      scheduleOnRN(tell, !rests);
    },
  });
  const twice = useTapGesture({
    numberOfTaps: 2,
    onActivate: () => {
      const next = tappedZoom(zoom.get());
      zoom.set(withTiming(next));
      place.set(withTiming({ x: 0, y: 0 }));
      scheduleOnRN(tell, next > 1);
    },
  });
  const drag = usePanGesture({
    enabled: isEnlarged,
    maxPointers: 1,
    onActivate: () => grabbed.set(place.get()),
    onUpdate: ({ translationX, translationY }) =>
      moveTo(grabbed.get().x + translationX, grabbed.get().y + translationY),
  });
  const fling = useFlingGesture({
    direction: Directions.DOWN,
    enabled: onFlingDown !== undefined,
    onActivate: () => {
      if (onFlingDown && mayFling(zoom.get())) scheduleOnRN(onFlingDown);
    },
  });
  const gestures = useSimultaneousGestures(pinch, twice, fling, drag);
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: place.get().x }, { translateY: place.get().y }, { scale: zoom.get() }],
  }));
  return (
    <GestureHandlerRootView style={{ width, height }}>
      <GestureDetector gesture={gestures}>
        <Animated.View style={[{ width, height, alignItems: 'center', justifyContent: 'center' }, style]}>
          {children}
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}
