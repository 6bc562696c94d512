import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoiding } from '@/device/window/KeyboardAvoiding';
import { useKeyboardOpen } from '@/kit/layout/useKeyboardOpen';
import { useTheme } from '@/kit/theme/useTheme';

interface KeyboardAwareProps {
  style?: StyleProp<ViewStyle>;
  pointerEvents?: ViewStyle['pointerEvents'];
  children?: ReactNode;
}

/** Moves a page and its footer out of the keyboard's way. What passes under the status bar is covered. */
export function KeyboardAware({ style, pointerEvents, children }: KeyboardAwareProps) {
  const { c } = useTheme();
  const { top } = useSafeAreaInsets();
  const covered = useKeyboardOpen() && top > 0;
  return (
    <KeyboardAvoiding style={[style, pointerEvents && { pointerEvents }]}>
      {children}
      {covered ? (
        <View
          style={{
            position: 'absolute',
            top: 0,
            left: 0,
            right: 0,
            height: top,
            backgroundColor: c.canvas,
            pointerEvents: 'none',
          }}
        />
      ) : null}
    </KeyboardAvoiding>
  );
}
