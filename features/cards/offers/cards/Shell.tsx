import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Press } from '@/kit/press/Press';

interface ShellProps {
  label: string;
  onOpen?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The whole card as one surface. It is a link, not a button: in a browser no button may stand in another. */
export const Shell = ({ label, onOpen, style, children }: ShellProps) =>
  onOpen ? (
    <Press feel="wide" role="link" accessibilityLabel={label} onPress={() => onOpen()} style={style}>
      {children}
    </Press>
  ) : (
    <View style={style}>{children}</View>
  );
