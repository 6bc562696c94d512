import type { ReactNode } from 'react';
import {
  Directions,
  GestureDetector,
  GestureHandlerRootView,
  useFlingGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { heldZoom, isNearRest, mayFling, tappedZoom } from './zoomRules';

export interface ZoomViewProps {
  width: number;
  height: number;
  /** Thrown down while it is not enlarged. */
  onFlingDown?: () => void;
  children: ReactNode;
}

/** Two fingers or a double tap enlarge what it shows. */
export function ZoomView({ width, height, onFlingDown, children }: ZoomViewProps) {
  const zoom = useSharedValue(1);
  const before = useSharedValue(1);
  const pinch = usePinchGesture({
    onBegin: () => before.set(zoom.get()),
    onUpdate: ({ scale }) => zoom.set(heldZoom(before.get() * scale)),
    onDeactivate: () => {
      if (isNearRest(zoom.get())) zoom.set(withTiming(1));
    },
  });
  const twice = useTapGesture({
    numberOfTaps: 2,
    onActivate: () => zoom.set(withTiming(tappedZoom(zoom.get()))),
  });
  const fling = useFlingGesture({
    direction: Directions.DOWN,
    enabled: onFlingDown !== undefined,
    onActivate: () => {
      if (onFlingDown && mayFling(zoom.get())) scheduleOnRN(onFlingDown);
    },
  });
  const gestures = useSimultaneousGestures(pinch, twice, fling);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: zoom.get() }] }));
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
