import { memo, type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** One finger raises both a touch and a pointer. */
const GUARD_MS = 300;

interface PressInProps {
  onPressIn: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Tells that a finger has come down on its children, so that their page can be prepared. */
export const PressIn = memo(function PressIn({ onPressIn, style, children }: PressInProps) {
  const last = useRef(-Infinity);
  function down() {
    const now = Date.now();
    if (now - last.current < GUARD_MS) return;
    last.current = now;
    onPressIn();
  }
  return (
    <View onTouchStart={down} onPointerDown={down} style={style}>
      {children}
    </View>
  );
});
