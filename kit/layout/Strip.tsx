import type { Ref } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

import { hasSidewaysBar, sidewaysBar } from './sidewaysBar';
import { useBleed } from './useBleed';

interface StripProps extends Omit<ScrollViewProps, 'horizontal'> {
  ref?: Ref<ScrollViewInstance>;
  gap?: number;
}

/** Things side by side that scroll under a thumb. */
export function Strip({ gap = 8, style, contentContainerStyle, ...props }: StripProps) {
  const bleed = useBleed();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={hasSidewaysBar}
      {...props}
      style={[{ flexGrow: 0, marginHorizontal: -bleed }, sidewaysBar, style]}
      contentContainerStyle={[{ paddingHorizontal: bleed, gap }, contentContainerStyle]}
    />
  );
}
