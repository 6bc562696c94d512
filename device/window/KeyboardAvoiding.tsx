import type { ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

interface KeyboardAvoidingProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Its content ends above the keyboard, wherever on the screen it stands. */
export const KeyboardAvoiding = ({ children, style }: KeyboardAvoidingProps) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset style={style}>
    {children}
  </KeyboardAvoidingView>
);
