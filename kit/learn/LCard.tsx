import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Card } from '../cards/Card';
import { CARD_BLOCKS } from '../contexts';

interface LCardProps {
  children?: ReactNode;
  /** Room around the content. */
  pad?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const LCard = ({ children, pad = false, style }: LCardProps) => (
  <Card kind="bare" style={[pad && { padding: 16, gap: 10 }, style]}>
    {children}
  </Card>
);
CARD_BLOCKS.add(LCard);
