import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { useLayer } from '../contexts';
import { hasSidewaysBar, sidewaysBar } from '../layout/sidewaysBar';
import { useBleed } from '../layout/useBleed';
import { Grad } from '../pictures/Grad';
import { useTheme } from '../theme/useTheme';

interface ChipRowProps {
  children: ReactNode;
  /** Chips go on in the next line instead of scrolling. */
  wrap?: boolean;
  /** How far the row reaches past its place on both sides, where it can go on to an edge. */
  bleed?: number;
  style?: StyleProp<ViewStyle>;
}

/** Chips that scroll sideways under a fade while more lie beyond. */
export function ChipRow({ children, wrap = false, bleed: wanted, style }: ChipRowProps) {
  const bleed = useBleed(wanted);
  const { c } = useTheme();
  const ground = useLayer() === 'page' ? c.canvas : c.sheet;
  const [seen, setSeen] = useState(0);
  const [content, setContent] = useState(0);
  const [offset, setOffset] = useState(0);
  if (wrap) {
    return (
      <View style={[{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 2 }, style]}>
        {children}
      </View>
    );
  }
  const more = seen > 0 && content - offset - seen > 4 && /^#[0-9a-f]{6}$/i.test(ground);
  return (
    <View style={[{ marginHorizontal: -bleed }, style]}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={hasSidewaysBar}
        scrollEventThrottle={32}
        onLayout={({ nativeEvent }) => setSeen(Math.round(nativeEvent.layout.width))}
        onContentSizeChange={(width) => setContent(Math.round(width))}
        onScroll={({ nativeEvent }) => setOffset(Math.round(nativeEvent.contentOffset.x))}
        keyboardShouldPersistTaps="handled"
        style={[{ flexGrow: 0, marginVertical: -8 }, sidewaysBar]}
        contentContainerStyle={{ paddingHorizontal: bleed, paddingVertical: 10, gap: 8 }}
      >
        {children}
      </ScrollView>
      {more ? (
        <View
          style={{
            position: 'absolute',
            top: 0,
            bottom: 0,
            right: 0,
            width: Math.max(bleed, 16) + 16,
            pointerEvents: 'none',
          }}
        >
          <Grad colors={[`${ground}00`, ground]} angle={90} />
        </View>
      ) : null}
    </View>
  );
}
