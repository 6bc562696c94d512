import { Children, isValidElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { CARD_BLOCKS } from '../contexts';
import { Hair } from '../rows/Hair';
import { LCard } from './LCard';

/** A card of rows with hairlines between them. */
export const LList = ({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <LCard style={style}>
    {Children.toArray(children)
      .filter(isValidElement)
      .map((child, at) => (
        <View key={child.key}>
          {at > 0 ? <Hair inset={16} /> : null}
          {child}
        </View>
      ))}
  </LCard>
);
CARD_BLOCKS.add(LList);
