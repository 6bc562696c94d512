import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface KeyboardAvoidingProps {
  spare?: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A browser makes room for the keyboard by itself. */
export const KeyboardAvoiding = ({ children, style }: KeyboardAvoidingProps) => (
  <View style={style}>{children}</View>
);
