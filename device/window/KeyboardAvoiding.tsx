import type { ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

interface KeyboardAvoidingProps {
  /** So much of its foot is empty, and may lie behind the keyboard. */
  spare?: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Its content ends above the keyboard, wherever on the screen it stands. */
export const KeyboardAvoiding = ({ spare = 0, children, style }: KeyboardAvoidingProps) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset keyboardVerticalOffset={-spare} style={style}>
    {children}
  </KeyboardAvoidingView>
);
