import { type ReactNode, useRef, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';

import { growBoxStyle, growFieldStyle, growMeasureStyle } from './fieldLook';
import { prefersReducedMotion } from '../motion/reducedMotion';

/** For a text field inside a `GrowBox`. */
export const growField = growFieldStyle(Platform.OS) ?? {};

interface GrowBoxProps {
  children?: ReactNode;
  /** Takes the free width of its row. */
  fill?: boolean;
}

/** A box that follows the height of its content smoothly. */
export function GrowBox({ children, fill = false }: GrowBoxProps) {
  const [height] = useState(() => new Animated.Value(0));
  const [measured, setMeasured] = useState(false);
  const running = useRef<Animated.CompositeAnimation>(null);
  const follow = (toValue: number) => {
    running.current?.stop();
    if (measured && !prefersReducedMotion()) {
      running.current = Animated.timing(height, {
        toValue,
        duration: 120,
        easing: Easing.out(Easing.quad),
        useNativeDriver: false,
      });
      running.current.start();
    } else {
      height.setValue(toValue);
      setMeasured(toValue > 0);
    }
  };
  return (
    <Animated.View
      style={[growBoxStyle, fill && { flex: 1, minWidth: 0 }, measured && { height, flexBasis: 'auto' }]}
    >
      <View style={growMeasureStyle} onLayout={({ nativeEvent }) => follow(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  );
}
